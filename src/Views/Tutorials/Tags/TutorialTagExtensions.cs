using Engine;

namespace Game.Tutorials.Tags;

/// Marks the objects that tutorials use.
public static class TutorialTagExtensions
{
    extension<T>(T item) where T : ISceneElement
    {
        public T Tagged(string tagId)
        {
            item.Object.Add(new TutorialTag { TagId = tagId });
            return item;
        }

        /// Gives an object the tag by which tutorials find it, or removes the tag if isMatch is false. For objects whose content can change, such as the rows
        /// of a list.
        public void Tagged(string tagId, bool isMatch)
        {
            if ((item.Object.Get<TutorialTag>() ?? (isMatch ? item.Tagged(tagId).Object.Get<TutorialTag>() : null)) is { } tag)
                tag.TagId = isMatch ? tagId : null;
        }

        /// Starts the tutorial for this tag when the object becomes visible.
        public T StartsTutorial(string tagId)
        {
            item.Object.Add(new TutorialStarterTag { TagId = tagId });
            return item;
        }

        public void StartsTutorial(string tagId, bool isMatch)
        {
            if (item.Object.Get<TutorialStarterTag>() is { } tag) tag.Enabled = isMatch;
            else if (isMatch) item.StartsTutorial(tagId);
        }
    }

    internal static TaggedObject? AsTagged(this ISceneElement? item) => item is null ? null : new(item.Object);
}
