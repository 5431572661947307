using Game.Stages;

namespace Game.Battles.Starts;

/// Makes the order for a battle. Only copies fight: the player's own heroes stay at home.
public interface IBattleInfoCreator
{
    BattleInfo CreateBattleInfo(BattleRequest request);

    /// The same battle again, with those of its heroes whom the player still has, as they are now.
    BattleInfo CreateFreshCopy(BattleInfo toCopy);

    /// For choosing a party where no battle follows.
    BattleInfo CreateFauxBattleInfoForPartySelection(string battleConfigKey, string partyKey, bool forceDragonsSupport,
        int? maxHeroesCount = null, FullBattleRulesPack? overrideBattleRulesPack = null, bool allowEmptyAssignments = false);
}
