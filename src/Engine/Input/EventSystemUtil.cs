/*
 * Turns a settable flag into stacked touch locks: each false pushes one, each true releases the
 * newest, and those handed out by Lock stay outside the stack.
 */
namespace Engine.Input;

public sealed class EventSystemUtil(TouchDispatcher touchDispatcher, Keyboard keyboard) : IEventSystemUtil
{
    readonly Stack<IDisposable> locks = [];

    public SceneObject? CurrentSelectedSceneObject => keyboard.FocusedInput?.Object;

    public bool Enabled
    {
        get => !touchDispatcher.IsLocked;
        set
        {
            if (!value) locks.Push(touchDispatcher.Lock());
            else if (locks.TryPop(out var last)) last.Dispose();
        }
    }

    public IDisposable Lock() => touchDispatcher.Lock();
}
