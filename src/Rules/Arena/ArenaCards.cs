using Game.Characters;
using Game.Players;
using Game.TowersArena;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Arena;

/// Makes cards of what the server sends and of what the save keeps.
sealed class ArenaCards(ArenaMode mode, ICharacterFactory characters, OpponentGear gear, TowersArenaWarMachines warMachines)
{
    /// Null for an opponent whom this game can't show. The log shows also those who have something that isn't known here, without their gear.
    public BattleCardModel? FromServer(PotentialBattleDTO sent, bool isForLog = false)
    {
        // A failure costs only this one card: it is logged and becomes null, so a caller going
        // through a list can carry on.
        try { return Read(sent, isForLog); }
        catch (Exception e)
        {
            BugsnagWrapper.Breadcrumb($"Exception while mapping potential battle DTO to battle card model. potential-battle-id: {sent.potentialBattleId}");
            VududuzLogger.LogReportedException(e, $"{mode.AnalyticsName}: a potential battle has no card");
            return null;
        }
    }

    /// <summary>
    /// Unlike FromServer, this doesn't catch exceptions or check whether the characters are known.
    /// For the log, heroes are copied before their gear is emptied, so that the saved record keeps
    /// its own.
    /// </summary>
    public BattleCardModel FromRecord(IArenaBattleRecord record, bool isForLog = false)
    {
        var owner = new FakePlayer(record.characterGlobalStatuses);
        var heroes = Party(isForLog ? record.Defenders.Select(hero => new CharacterData(hero) { equippedArtifacts = [] }) : record.Defenders, owner);
        return Place(new BattleCardModel
        {
            id = record.battleId,
            serverId = record.serverId,
            playerName = record.enemyName,
            playerFirebaseId = record.playerFirebaseId,
            playerArenaPoints = record.attackerScore,
            playerTier = TierOf(record.attackerScore),
            guildTag = record.guildTag,
            party = heroes.Count > 0 ? heroes : [StandIn((CharacterClasses)record.partyClass)],
            dragon = Dragon(record.DefendingDragon, owner),
            power = record.power,
            characterGlobalStatuses = record.characterGlobalStatuses ?? [],
            selectedMapIndex = record.selectedMapIndex,
            battleResult = record.battleResult,
            attackStats = record.AttackStats,
            defenseStats = record.DefenseStats,
            endTime = record.endTime < 1 ? default : record.endTime.localTimeFromTimestamp(),
            partyClass = (CharacterClasses)record.partyClass,
            towerLevel = record.towerLevel,
            warMachine = warMachines.TryCreateWarMachine(record.towerLevel),
        });
    }

    /// For a party in which nobody is.
    public ICharacter StandIn(CharacterClasses partyClass)
    {
        // The mode picks the hero, which for some arenas may depend on the class. Level 1 and
        // position 0 make it a party of one.
        var (baseId, rank) = mode.StandIn(partyClass);
        var hero = characters.CreateCharacter(baseId, level: 1, player: null, rank, ascensionLevel: 0, shouldCacheStats: false);
        hero.Position = 0;
        return hero;
    }

    BattleCardModel? Read(PotentialBattleDTO sent, bool isForLog)
    {
        if (sent.party is not { } party) return null;
        // Missing entries and entries without character data are dropped, so the party may end up
        // smaller than sent, or empty.
        List<CharacterData> heroes = [.. (party.characters ?? []).Select(hero => hero?.extendedCharacter).OfType<CharacterData>()];
        if (heroes.Count > IPlayer.PARTY_MAX_SIZE)
        {
            VududuzLogger.LogReportedError($"Unexpected party count={heroes.Count} potentialBattleId={sent.potentialBattleId}. Limiting to {IPlayer.PARTY_MAX_SIZE}");
            // Keeps the first heroes in the order sent; positions aren't considered yet.
            heroes.RemoveRange(IPlayer.PARTY_MAX_SIZE, heroes.Count - IPlayer.PARTY_MAX_SIZE);
        }
        // A dragon with a base id of 0 or less counts as no dragon and can't make the party
        // unknown.
        var isKnown = heroes.TrueForAll(hero => IsKnown(hero, isDragon: false))
            && (party.dragon?.extendedCharacter is not { baseId: > 0 } sentDragon || IsKnown(sentDragon, isDragon: true));
        if (!isKnown && !isForLog) return null;
        // Dress must stay on the left: it has to run in each mode, while only a strict mode
        // rejects the opponent when it fails. The log passes no artifacts, so heroes appear
        // without gear.
        if (!gear.Dress(heroes, isForLog ? [] : party.artifacts ?? []) && mode.IsStrictAboutGear) return null;

        var owner = new FakePlayer(party.globalStatuses);
        var defenders = Party(heroes, owner);
        // The machine's power is added to the party's below: 5000 and 800 show as 5800, and
        // without a machine nothing is added. FromRecord takes the saved power as it is.
        var machine = warMachines.TryCreateWarMachine(sent.towerLevel);
        // The opponent is the defender if the local player attacked, otherwise the attacker. Name,
        // id, guild tag and stats below are chosen by the same flag.
        var score = sent.isAttack ? sent.defenderScore : sent.attackerScore;
        var (attack, defense) = (sent.attackStats!.ToStats(), sent.defendStats!.ToStats());
        // A number that isn't a defined result becomes None instead of passing through the cast
        // unnoticed.
        var result = Enum.IsDefined((BattleResult)sent.battleResult) ? (BattleResult)sent.battleResult : BattleResult.None;
        return Place(new BattleCardModel
        {
            id = sent.potentialBattleId,
            serverId = sent.potentialBattleId,
            playerName = sent.isAttack ? sent.defenderDisplayName : sent.attackerDisplayName,
            playerFirebaseId = sent.isAttack ? sent.defenderFirebaseId : sent.attackerFirebaseId,
            guildTag = sent.isAttack ? sent.defenderGuildTag : sent.attackerGuildTag,
            playerArenaPoints = score,
            playerTier = TierOf(score),
            party = defenders.Count > 0 ? defenders : [StandIn((CharacterClasses)sent.partyClass)],
            isDefensePartyEmpty = defenders.Count == 0 && mode.ShowsEmptyParties,
            dragon = Dragon(party.dragon?.extendedCharacter, owner),
            power = party.power + (machine?.Power ?? 0),
            characterGlobalStatuses = party.globalStatuses ?? [],
            selectedMapIndex = sent.selectedMapIndex,
            battleResult = BattleCardModel.GetRelativeBattleResult(sent.isAttack, result),
            attackStats = sent.isAttack ? attack : defense,
            defenseStats = sent.isAttack ? defense : attack,
            endTime = sent.endTime < 1 ? default : sent.endTime.localTimeFromTimestamp(),
            isAttack = sent.isAttack,
            partyClass = (CharacterClasses)sent.partyClass,
            towerLevel = sent.towerLevel,
            warMachine = machine,
        });
    }

    static bool IsKnown(CharacterData character, bool isDragon)
    {
        // The kind must match too, so a dragon among the heroes, or a hero in the dragon's place,
        // counts as unknown.
        if (StaticData.DataLoader.GetCharactersBaseDataByID(character.baseId) is { IsSupported: true } known && known.IsDragon == isDragon) return true;
        BugsnagWrapper.Breadcrumb($"Unsupported character in potential battle: {character.baseId}");
        return false;
    }

    /// On a board that there is. At -1, or where the tables have changed, any of them.
    BattleCardModel Place(BattleCardModel card)
    {
        var count = mode.MapsFor(card).Count;
        // With 4 maps, index 3 is kept and index 4 is replaced.
        if (card.selectedMapIndex >= 0 && card.selectedMapIndex < count) return card;
        // -1 means that no map was chosen and is replaced silently; other invalid values leave a
        // breadcrumb.
        if (card.selectedMapIndex != -1) BugsnagWrapper.Breadcrumb($"Encountered illegal selected map index. Value: {card.selectedMapIndex}, Valid values: 0-{count - 1}.");
        // Without maps the index is 0, so callers can't rely on it pointing to an existing one.
        return card with { selectedMapIndex = count < 1 ? 0 : GameRandom.NextIntInRange(0, count - 1) };
    }

    /// <summary>
    /// Sorting by position makes the list independent of the order sent. Heroes with equal
    /// positions keep their order, as OrderBy is stable.
    /// </summary>
    List<ICharacter> Party(IEnumerable<CharacterData> heroes, IPlayer owner) =>
        [.. heroes.Select(hero => characters.CreateCharacter(hero, owner)).OrderBy(hero => hero.Position)];

    ICharacter? Dragon(CharacterData? dragon, IPlayer owner) => dragon is { baseId: > 0 } ? characters.CreateCharacter(dragon, owner) : null;

    /// <summary>
    /// A score for which the table has no tier falls back to Bronze1.
    /// </summary>
    TierType TierOf(int score) => mode.Tiers.GetCurrentTierForScore(score)?.Type ?? TierType.Bronze1;
}
