using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Tutorials;

/// Whoever speaks, in whatever table, has words.
sealed class StoryLinesValidator(AuthoredValues<StoryState> lines) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from line in lines
        where (line.Value.localizationKey?.TryTranslate() ?? line.Value.characterSaying) is null or ""
        select $"{line.Place}: there is no text {line.Value.localizationKey}";
}
