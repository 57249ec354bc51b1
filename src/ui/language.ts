import 'dayjs/locale/zh-cn';
import dayjs from 'dayjs';

// Names of months and weekdays, and spans such as "3 天前", read Chinese in both apps.
dayjs.locale('zh-cn');
