namespace Engine.Layout;

/// What its object wants from the row, column or grid that it stands in.
public sealed class LayoutItem : Component
{
    /// Without them, the object's own size counts.
    public float? Width { get; set; }
    public float? Height { get; set; }

    /// Its share of the room that the others leave: twice as much for 2 as for 1.
    public float Grows { get; set; }

    /// Stands where it stands, and nobody makes room for it.
    public bool IsIgnored { get; set; }
}
