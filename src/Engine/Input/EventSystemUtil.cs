namespace Engine.Input;

public sealed class EventSystemUtil(Touches touches, Keyboard keyboard) : IEventSystemUtil
{
    readonly Stack<IDisposable> locks = [];

    public SceneObject? CurrentSelectedSceneObject => keyboard.Writer?.Object;

    public bool Enabled
    {
        get => !touches.IsLocked;
        set
        {
            if (!value) locks.Push(touches.Lock());
            else if (locks.TryPop(out var last)) last.Dispose();
        }
    }

    public IDisposable Lock() => touches.Lock();
}
