using Engine;

namespace Game.Widgets.Colors;

/// Something, and what is shown or hidden together with it.
public sealed record ContainedComponent<T>(T Script, SceneObject Container) where T : Component;
