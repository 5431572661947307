namespace Game.Explore;

/// Shows or hides the arrow that points at the object of the current quest.
public readonly record struct ExploreQuestArrowSetVisibleSignal(bool isVisible);
