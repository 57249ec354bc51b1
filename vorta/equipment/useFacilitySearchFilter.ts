/*
 * The query takes only the shop id; the typed text is applied afterwards, on each render, to
 * whatever list has been loaded.
 */
import { useState } from 'react';
import { useAuth } from '../login/useAuth';
import { findByName } from './assetLists';
import { useFacilitySearch } from './repairFacilityApi';

export const useFacilitySearchFilter = () => {
  const shopId = useAuth((state) => state.shopId);
  const { data, isLoading: loading } = useFacilitySearch({ shopId });
  const [inputValue, handleInputChange] = useState('');
  return { loading, inputValue, facilityList: findByName(data, inputValue), handleInputChange };
};
