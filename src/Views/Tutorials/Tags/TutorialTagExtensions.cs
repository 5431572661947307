using Engine;

namespace Game.Tutorials.Tags;

/// The words by which a scene names what lessons point at.
public static class TutorialTagExtensions
{
    extension<T>(T item) where T : ISceneElement
    {
        public T Tagged(string tagId)
        {
            item.Object.Add(new TutorialTag { TagId = tagId });
            return item;
        }

        /// For what changes its meaning, such as the rows of a list.
        public void Tagged(string tagId, bool isMeant)
        {
            if ((item.Object.Get<TutorialTag>() ?? (isMeant ? item.Tagged(tagId).Object.Get<TutorialTag>() : null)) is { } tag)
                tag.TagId = isMeant ? tagId : null;
        }

        /// The lesson that names this place begins here.
        public T StartsLesson(string tagId)
        {
            item.Object.Add(new TutorialStarterTag { TagId = tagId });
            return item;
        }

        public void StartsLesson(string tagId, bool isMeant)
        {
            if (item.Object.Get<TutorialStarterTag>() is { } tag) tag.Enabled = isMeant;
            else if (isMeant) item.StartsLesson(tagId);
        }
    }

    internal static TaggedObject? AsTagged(this ISceneElement? item) => item is null ? null : new(item.Object);
}
