using Engine;

namespace Game.Screens.Tooltips;

/// A card, and what it points at.
public sealed record InfoTooltipPayload(SceneObject OwnerRectTransform, InfoTooltipProperties Properties);
