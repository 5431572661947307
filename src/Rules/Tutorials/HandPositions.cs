namespace Game.Tutorials;

/// The side from which the tutorial's hand points at an object.
public enum HandPositions { None = -1, BottomRight, BottomLeft, TopRight, TopLeft }
