using Engine;
using Engine.Building;

namespace Game.Spare;

/// What a popup that moves is built from.
public sealed record AnimatedPopupData(TemplateInstantiator<Component> Template);
