using Game.Arena;
using Game.Characters;
using Game.Players;

namespace Game.Battles.Saves;

/// The dragon of one side in a saved battle, and the bonuses that the player gives to all his characters.
public sealed record BattleSavePlayerData(CharacterData? dragon, List<PotentialStatus> statuses)
{
    public static BattleSavePlayerData Of(IPlayer? player, ICharacter? dragon)
    {
        var data = new BattleSavePlayerData(dragon?.Data, []);
        player?.AddStatusesForSerialization(data.statuses);
        return data;
    }
}
