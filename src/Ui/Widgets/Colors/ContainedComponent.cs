using Engine;

namespace Game.Widgets.Colors;

/// A component with the object that is shown or hidden together with it.
public sealed record ContainedComponent<T>(T Script, SceneObject Container) where T : Component;
