using Game.Characters;

namespace Game.Battles.Starts;

/// Every mode starts its battles here.
public interface IBattleStarter
{
    /// False if the player can't pay: then he has been offered more.
    bool StartBattle(BattleInfo battleInfo, bool isMultiBattle = false);

    /// Starts the same stage again. False only if no hero is left to fight it.
    bool RestartBattle(BattleInfo battleInfo, bool isMultiBattle = false, IReadOnlyList<ICharacter>? newParty = null);
}
