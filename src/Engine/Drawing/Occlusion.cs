namespace Engine.Drawing;

/// Hides its object with all descendants from drawing and input without deactivating them. Those in Excluded stay visible.
sealed class Occlusion : Component
{
    public required IReadOnlyCollection<SceneObject> Excluded { get; set; }
}
