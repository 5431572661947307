using Engine;

namespace Game.Kit;

/// Marks the title of a page, which nothing should cover.
public sealed class PageTitleMarker : Component;
