using Game.Characters;

namespace Game.News.Kinds;

/// Creates heroes and dragons to show them in the news. Unknown ids are left out.
public sealed class NewsCharacterProvider(ICharacterFactory characters)
{
    public IReadOnlyList<ICharacter> Preview(IEnumerable<int> ids) => [.. ids.Select(characters.CreateCharacterForPreviewAgnostic).OfType<ICharacter>()];
}
