namespace Engine.Drawing;

/// Stops drawing and touching a branch without deactivating it.
sealed class Occlusion : Component
{
    public required IReadOnlyCollection<SceneObject> Spared { get; set; }
}
