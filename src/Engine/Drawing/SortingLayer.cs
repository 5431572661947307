namespace Engine.Drawing;

/// Sorting layers in drawing order: later ones are drawn over earlier ones.
public enum SortingLayer { Default, Characters, UI, UITopFeedback }
