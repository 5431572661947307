namespace Engine.Drawing;

/// What stands in a later one is drawn over all that stands in an earlier one.
public enum SortingLayer { Default, Characters, UI, UITopFeedback }
