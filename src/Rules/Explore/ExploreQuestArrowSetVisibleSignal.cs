namespace Game.Explore;

/// Shows or hides the arrow that points at the next errand in a land.
public readonly record struct ExploreQuestArrowSetVisibleSignal(bool isVisible);
