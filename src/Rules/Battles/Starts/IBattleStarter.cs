using Game.Characters;

namespace Game.Battles.Starts;

/// The one door to a battle, for every mode.
public interface IBattleStarter
{
    /// False when the player can't pay: then somebody has been asked to offer more.
    bool StartBattle(BattleInfo battleInfo, bool isMultiBattle = false);

    /// The same stage again. False only when no hero is left to fight it.
    bool RestartBattle(BattleInfo battleInfo, bool isMultiBattle = false, IReadOnlyList<ICharacter>? newParty = null);
}
