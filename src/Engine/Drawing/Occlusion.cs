namespace Engine.Drawing;

/// Leaves its branch undrawn and untouched, while all its objects stay active.
sealed class Occlusion : Component
{
    public required IReadOnlyCollection<SceneObject> Spared { get; set; }
}
