/** The standards of check items, their files under `backend/pages/`. */
export const standards: Record<string, { fileType: string; path: string; fileName: string }> = {
  fryer: { fileType: 'IMG', path: '/samples/fryer.svg', fileName: '炸炉清洁标准' },
  fridge: { fileType: 'PDF', path: '/samples/fridge.pdf', fileName: '冷藏柜温度检查标准' },
};
