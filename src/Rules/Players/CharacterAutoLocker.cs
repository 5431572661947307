/*
 * Checks each hero that joins the local player and locks precious ones against sacrifice.
 */
using Game.Characters;
using Infrastructure.Wiring;

namespace Game.Players;

/// Locks valuable new heroes, so that the player can't sacrifice them by mistake.
sealed class CharacterAutoLocker(ILocalPlayerProvider players) : IInitializable
{
    const int MIN_CHAR_COUNT_TO_LOCK = 5;

    public void Initialize() => players.RunWhenLocalPlayerReady(player => player.OnCharacterJoinedPlayer += (hero, _) =>
    {
        if (IsPrecious(hero, player)) hero.LockSacrifice();
    });

    /// <summary>
    /// Shard characters count at any rarity. Rarities without a case of their own count only while
    /// the non-common heroes owned plus all sacrificed heroes make at most 5: 4 and 1 still lock, 4
    /// and 2 don't.
    /// </summary>
    static bool IsPrecious(ICharacter hero, IPlayer player) => hero.BaseData.IsShardCharacter || hero.Rarity switch
    {
        ObjectRarity.Common => false,
        ObjectRarity.Epic or ObjectRarity.Legendary => true,
        _ => player.AllCharacters.Count(other => other.Rarity != ObjectRarity.Common) + player.SacrificedCharactersCount <= MIN_CHAR_COUNT_TO_LOCK,
    };
}
