using Game.Characters;

namespace Game.Battles.Starts;

/// Starts battles of all game modes.
public interface IBattleStarter
{
    /// Takes the price and starts the battle. False if the player can't pay; he is shown where to get more. isMultiBattle is true for a battle in a series of
    /// automatically repeated ones.
    bool StartBattle(BattleInfo battleInfo, bool isMultiBattle = false);

    /// Starts the same stage again, with newParty if it is given. isMultiBattle is true for a battle in a series. False only if none of the heroes is left.
    bool RestartBattle(BattleInfo battleInfo, bool isMultiBattle = false, IReadOnlyList<ICharacter>? newParty = null);
}
