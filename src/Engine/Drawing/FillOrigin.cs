namespace Engine.Drawing;

/// Where a partly filled picture begins. Turn fills it clockwise from the top.
public enum FillOrigin { Left, Right, Top, Bottom, Turn }
