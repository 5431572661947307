using Engine;
using Engine.Building;

namespace Game.Widgets;

/// What a popup that moves is built from.
public sealed record AnimatedPopupData(TemplateRef<Component> Template);
