/*
 * Mounts the desk in the `root` element, which must already exist.
 */
import { createRoot } from 'react-dom/client';
import './panel.css';
import { Desk } from './Desk';

createRoot(document.getElementById('root')!).render(<Desk />);
