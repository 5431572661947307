using Engine;
using Engine.Building;

namespace Game.Spare;

/// The template from which an animated popup is created.
public sealed record AnimatedPopupData(TemplateInstantiator<Component> Template);
