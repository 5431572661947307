using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Tutorials;

/// Checks that each line of a dialog has a text.
sealed class StoryLinesValidator(ContentValueCollection<StoryState> lines) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from line in lines
        where (line.Value.localizationKey?.TryTranslate() ?? line.Value.characterSaying) is null or ""
        select $"{line.Place}: there is no text {line.Value.localizationKey}";
}
