namespace Engine.Drawing;

/// Where a picture begins that is shown in part; Turn goes round with the clock, from above.
public enum FillOrigin { Left, Right, Top, Bottom, Turn }
