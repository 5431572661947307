using Game.Characters;

namespace Game.Players;

public partial interface IPlayer
{
    /// A page that is new, or whose hero came or went.
    event Action<KnownHeroData>? onNewKnownCharacter;
    event Action<KnownHeroData>? onKnownCharacterCollected;

    /// Whoever the player has met gets a page in the book of heroes.
    void AddKnownCharacter(
        ICharacter character, int level, bool isOwned, bool increaseDefeatCount = false,
        bool increaseRescuedCount = false, bool shouldHandleInflatedCharacter = false);
    void HandleKnownCharacterCollected(KnownHeroData knownData);
}
