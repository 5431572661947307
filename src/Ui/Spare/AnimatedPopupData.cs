/*
 * Carries the instantiator that creates a popup's component from its template.
 */
using Engine;
using Engine.Building;

namespace Game.Spare;

public sealed record AnimatedPopupData(TemplateInstantiator<Component> Template);
