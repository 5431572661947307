namespace Engine.Input;

/// Keys with a function of their own; letters arrive as text. Those from Tab on work only while no text field has the focus.
public enum Key
{
    Escape, Enter, Backspace, Delete, Left, Right, Home, End, Up, Down, Shift, SelectAll, Copy, Cut, Paste, Tab, One, Two, Three, Four, Five, Six, A, E
}
