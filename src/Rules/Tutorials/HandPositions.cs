namespace Game.Tutorials;

/// The side from which the hand points at an object.
public enum HandPositions { None = -1, BottomRight, BottomLeft, TopRight, TopLeft }
