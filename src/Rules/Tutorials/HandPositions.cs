namespace Game.Tutorials;

/// From which side the hand points at something.
public enum HandPositions { None = -1, BottomRight, BottomLeft, TopRight, TopLeft }
