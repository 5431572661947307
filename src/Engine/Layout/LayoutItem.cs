namespace Engine.Layout;

/// How its object is treated by the row, column or grid that it is in.
public sealed class LayoutItem : Component
{
    /// The width that the object should get in a layout. Null: the object's own size.
    public float? Width { get; set; }
    public float? Height { get; set; }

    /// The object's share of the free space, relative to other children: 2 gets twice as much as 1.
    public float Grows { get; set; }

    /// If true, the layout neither moves the object nor leaves space for it.
    public bool IsIgnored { get; set; }
}
