using Game.Arena;
using Game.Characters;
using Game.Players;

namespace Game.Battles.Saves;

/// What stands behind one side of a battle and makes its fighters stronger.
public sealed record BattleSavePlayerData(CharacterData? dragon, List<PotentialStatus> statuses)
{
    public static BattleSavePlayerData Of(IPlayer? player, ICharacter? dragon)
    {
        var data = new BattleSavePlayerData(dragon?.Data, []);
        player?.AddStatusesForSerialization(data.statuses);
        return data;
    }
}
