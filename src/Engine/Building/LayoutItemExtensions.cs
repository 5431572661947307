using Engine.Layout;

namespace Engine.Building;

/// What things want from the row, column or grid that they stand in.
public static class LayoutItemExtensions
{
    extension<T>(T item) where T : ISceneElement
    {
        /// Takes the room that the others leave, or its share of it.
        public T Grows(float share = 1)
        {
            item.Layout.Grows = share;
            return item;
        }

        /// Stands where it was placed, as if it weren't there.
        public T Free()
        {
            item.Layout.IsIgnored = true;
            return item;
        }
    }

    extension(ISceneElement at)
    {
        public LayoutItem Layout => at.Object.Get<LayoutItem>() ?? at.Object.Add(new LayoutItem());

        /// Gives everything in the branch its place at once, also where it is inactive. Else this happens at the end of the frame.
        public void LayOutNow()
        {
            foreach (var child in at.Object.Children) child.LayOutNow();
            foreach (var layout in at.Object.Components.OfType<ILayout>()) layout.LayOut();
        }
    }
}
