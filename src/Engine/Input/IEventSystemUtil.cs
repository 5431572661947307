namespace Engine.Input;

/// Switches all touches off and on.
public interface IEventSystemUtil
{
    /// Where the player writes now.
    SceneObject? CurrentSelectedSceneObject { get; }

    /// As many times as it was switched off it has to be switched on. Better take a Lock: nobody else can open it.
    bool Enabled { get; set; }

    /// Off until it is disposed.
    IDisposable Lock();
}
