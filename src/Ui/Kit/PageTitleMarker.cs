using Engine;

namespace Game.Kit;

/// Marks the title of a page, so that toasts and similar objects don't cover it.
public sealed class PageTitleMarker : Component;
