using Game.Characters;

namespace Game.News.Kinds;

/// Those whom the news tell of, as the player may come to know them.
public sealed class NewsCharacterProvider(ICharacterFactory characters)
{
    public IReadOnlyList<ICharacter> Preview(IEnumerable<int> ids) => [.. ids.Select(characters.CreateCharacterForPreviewAgnostic).OfType<ICharacter>()];
}
