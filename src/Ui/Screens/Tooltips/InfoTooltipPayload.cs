using Engine;

namespace Game.Screens.Tooltips;

/// A tooltip and the object at which it points.
public sealed record InfoTooltipPayload(SceneObject OwnerRectTransform, InfoTooltipProperties Properties);
