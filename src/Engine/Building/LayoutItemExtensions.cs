using Engine.Layout;

namespace Engine.Building;

/// Sets how an object is treated by the row, column or grid that it is in.
public static class LayoutItemExtensions
{
    extension<T>(T item) where T : ISceneElement
    {
        /// Lets the object take the space that the other children of its layout leave, or a share of it.
        public T Grows(float share = 1)
        {
            item.Layout.Grows = share;
            return item;
        }

        /// Makes the layout ignore the object, so that it stays where it was placed.
        public T Free()
        {
            item.Layout.IsIgnored = true;
            return item;
        }
    }

    extension(ISceneElement parent)
    {
        public LayoutItem Layout => parent.Object.Get<LayoutItem>() ?? parent.Object.Add(new LayoutItem());

        /// Lays out the element with all its descendants immediately, even if they are inactive, instead of at the end of the frame.
        public void LayOutNow()
        {
            foreach (var child in parent.Object.Children) child.LayOutNow();
            foreach (var layout in parent.Object.Components.OfType<ILayout>()) layout.LayOut();
        }
    }
}
