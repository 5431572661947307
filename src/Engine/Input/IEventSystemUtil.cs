namespace Engine.Input;

/// Enables and disables all touches.
public interface IEventSystemUtil
{
    /// The text field that has the keyboard. Null if none has.
    SceneObject? CurrentSelectedSceneObject { get; }

    /// False disables all touches. Calls are counted, so it must be enabled as often as it was disabled; prefer Lock.
    bool Enabled { get; set; }

    /// Disables touches until the returned object is disposed.
    IDisposable Lock();
}
