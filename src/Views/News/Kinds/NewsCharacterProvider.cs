using Game.Characters;

namespace Game.News.Kinds;

/// Creates the characters that are shown in news.
public sealed class NewsCharacterProvider(ICharacterFactory characters)
{
    public IReadOnlyList<ICharacter> Preview(IEnumerable<int> ids) => [.. ids.Select(characters.CreateCharacterForPreviewAgnostic).OfType<ICharacter>()];
}
