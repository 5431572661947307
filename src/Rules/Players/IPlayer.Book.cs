using Game.Characters;

namespace Game.Players;

public partial interface IPlayer
{
    /// Raised when an entry of the hero book was added or its ownership has changed.
    event Action<KnownHeroData>? onNewKnownCharacter;
    event Action<KnownHeroData>? onKnownCharacterCollected;

    /// Adds a character that the player has met to the hero book, or updates its entry.
    void AddKnownCharacter(
        ICharacter character, int level, bool isOwned, bool increaseDefeatCount = false,
        bool increaseRescuedCount = false, bool shouldHandleInflatedCharacter = false);
    void HandleKnownCharacterCollected(KnownHeroData knownData);
}
