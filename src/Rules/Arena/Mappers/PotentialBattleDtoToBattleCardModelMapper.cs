/*
 * Turns opponents and battle log entries from the server into cards seen from the player's side.
 * DoMapping guards Read, which filters the heroes, checks characters and gear, builds the party
 * and then picks the opponent's half of each attacker and defender pair. The log mapper goes
 * through the same path with AllowUnsupported set, so that entries with unknown content can still
 * be shown.
 */
using Game.Characters;
using Game.Players;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Mapping;

namespace Game.Arena.Mappers;

/// Creates the card of a possible arena opponent from the server's data. Null if the opponent has content that this version doesn't know, unless
/// AllowUnsupported is set.
sealed class PotentialBattleDtoToBattleCardModelMapper(IModelMapper mapper, ArenaRules rules, OpponentArtifactEquipper equipper,
    TowersArenaWarMachineUtils warMachines)
    : AbstractMapper<(PotentialBattleDTO Sent, bool AllowUnsupported), BattleCardModel?>(mapper, allowNulls: false)
{
    protected override BattleCardModel? DoMapping((PotentialBattleDTO Sent, bool AllowUnsupported) source)
    {
        // A failure in Read costs only this one card: it is logged and becomes null, so callers
        // must expect null for broken data as well as for rejected opponents.
        try { return Read(source.Sent, source.AllowUnsupported); }
        catch (Exception e)
        {
            BugsnagWrapper.Breadcrumb(
                $"Exception while mapping potential battle DTO to battle card model. potential-battle-id: {source.Sent.potentialBattleId}");
            VududuzLogger.LogReportedException(e, $"{rules.AnalyticsName}: a potential battle has no card");
            return null;
        }
    }

    BattleCardModel? Read(PotentialBattleDTO sent, bool allowUnsupported)
    {
        // An opponent without party data gets no card, even if unsupported content is allowed.
        if (sent.party is not { } party) return null;
        // A missing list, empty slots and slots without character data are skipped, so the result
        // may be empty. That isn't an error, as a placeholder hero fills the party below.
        List<CharacterData> heroes = [.. (party.characters ?? []).Select(hero => hero?.extendedCharacter).OfType<CharacterData>()];
        if (heroes.Count > IPlayer.PARTY_MAX_SIZE)
        {
            VududuzLogger.LogReportedError(
                $"Unexpected party count={heroes.Count} potentialBattleId={sent.potentialBattleId}. Limiting to {IPlayer.PARTY_MAX_SIZE}");
            // Keeps the first heroes and cuts the surplus from the end. This happens before the
            // checks, so a surplus hero can't cause the opponent to be rejected.
            heroes.RemoveRange(IPlayer.PARTY_MAX_SIZE, heroes.Count - IPlayer.PARTY_MAX_SIZE);
        }
        // One hero that can't be shown rejects the whole opponent. The dragon is checked only if
        // its baseId is above 0; an empty hero list passes.
        if (!heroes.TrueForAll(hero => CanShow(hero, isDragon: false, allowUnsupported))
            || party.dragon?.extendedCharacter is { baseId: > 0 } sentDragon && !CanShow(sentDragon, isDragon: true, allowUnsupported)) return null;
        // The call stands first in the condition so that it runs whatever the flags say. Its
        // failure matters only in a strict arena and without allowUnsupported.
        if (!equipper.VerifyAndApplyPartyArtifacts(heroes, party.artifacts ?? []) && rules.IsStrictAboutGear && !allowUnsupported) return null;

        // Heroes and dragon share this owner, who carries the party's global statuses.
        var owner = new FakePlayer(party.globalStatuses);
        var defenders = rules.Cards.CreateDefenseParty(heroes, owner);
        var dragon = rules.Cards.Dragon(party.dragon?.extendedCharacter, owner);
        var machine = warMachines.TryCreateWarMachine(sent.towerLevel);
        // If the player attacks, the opponent is the defender. With attackerScore 1200 and
        // defenderScore 900, an attack gives 900 and a defense gives 1200, and playerTier follows
        // from that number.
        var score = sent.isAttack ? sent.defenderScore : sent.attackerScore;
        var (attack, defense) = (sent.attackStats!.ToStats(), sent.defendStats!.ToStats());
        // A number can be cast to an enum without being one of its values, so an unknown result is
        // turned into None here.
        var result = Enum.IsDefined((BattleResult)sent.battleResult) ? (BattleResult)sent.battleResult : BattleResult.None;
        // The stats are swapped for a defense, so attackStats holds the player's side and
        // defenseStats the opponent's. The war machine's power is added on top of the party's.
        return rules.Cards.Place(new()
        {
            id = sent.potentialBattleId,
            serverId = sent.potentialBattleId,
            playerName = sent.isAttack ? sent.defenderDisplayName : sent.attackerDisplayName,
            playerFirebaseId = sent.isAttack ? sent.defenderFirebaseId : sent.attackerFirebaseId,
            guildTag = sent.isAttack ? sent.defenderGuildTag : sent.attackerGuildTag,
            playerArenaPoints = score,
            playerTier = rules.Cards.TierOf(score),
            party = defenders.Count > 0 ? defenders : [rules.Cards.CreatePlaceholderHero((CharacterClasses)sent.partyClass)],
            isDefensePartyEmpty = defenders.Count == 0 && rules.ShowsEmptyParties,
            dragon = dragon,
            power = rules.PowerOf(party.power, defenders, dragon) + (machine?.Power ?? 0),
            characterGlobalStatuses = party.globalStatuses ?? [],
            selectedMapIndex = sent.selectedMapIndex,
            battleResult = BattleCardModel.GetRelativeBattleResult(sent.isAttack, result),
            attackStats = sent.isAttack ? attack : defense,
            defenseStats = sent.isAttack ? defense : attack,
            endTime = ArenaBattleCardCompleter.TimeOf(sent.endTime),
            isAttack = sent.isAttack,
            partyClass = (CharacterClasses)sent.partyClass,
            towerLevel = sent.towerLevel,
            warMachine = machine,
        });
    }

    static bool CanShow(CharacterData character, bool isDragon, bool allowUnsupported)
    {
        // Also matches an id without base data, which counts as unsupported. The result then
        // depends only on allowUnsupported, and the check for the kind of character is not
        // reached.
        if (StaticData.DataLoader.GetCharactersBaseDataByID(character.baseId) is not { IsSupported: true } known)
        {
            BugsnagWrapper.Breadcrumb($"Unsupported character in potential battle: {character.baseId}");
            return allowUnsupported;
        }
        // A known character in the wrong place, such as a dragon among the heroes, is refused even
        // if unsupported content is allowed.
        if (known.IsDragon == isDragon) return true;
        BugsnagWrapper.Breadcrumb($"Character type is not hero in potential battle: {character.baseId}");
        return false;
    }
}

/// Converts an entry of the arena's battle log from the server's format. Null if the opponent's data are invalid.
sealed class BattleLogDtoToBattleCardModel(IModelMapper mapper, ArenaRules rules) : AbstractMapper<BattleLogDTO, BattleLogModel?>(mapper, allowNulls: false)
{
    /// <summary>
    /// The entry takes its own id and result from the log, not from the battle inside it, but keeps
    /// the end time of the battle's card.
    /// </summary>
    protected override BattleLogModel? DoMapping(BattleLogDTO source) =>
        rules.CardDtoMapper.Map((source.potentialBattle!, AllowUnsupported: true)) is { } card
            ? new(source.id, card.After((BattleResult)source.result, card.endTime)) : null;
}
