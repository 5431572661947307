using Game.Stages;

namespace Game.Battles.Starts;

/// Creates battles. Only copies of the player's heroes take part, so that the battle can't change the originals.
public interface IBattleInfoCreator
{
    BattleInfo CreateBattleInfo(BattleRequest request);

    /// Creates the same battle again, with the current state of the heroes that the player still has.
    BattleInfo CreateFreshCopy(BattleInfo toCopy);

    /// Creates battle data for choosing a party that doesn't fight now, such as the workers of a building or the defenders in the arena. The keys are those
    /// under which the auto-battle settings and the party are saved.
    BattleInfo CreateFauxBattleInfoForPartySelection(string battleConfigKey, string partyKey, bool forceDragonsSupport,
        int? maxHeroesCount = null, FullBattleRulesPack? overrideBattleRulesPack = null, bool allowEmptyAssignments = false);
}
