namespace Game.Explore;

/// The arrow that points at the next errand in a land.
public readonly record struct ExploreQuestArrowSetVisibleSignal(bool isVisible);
