/*
 * Leads a battle from payment to its start, and starts stages again. StartBattle reserves a guild
 * boss, takes the price, hands the battle to the orchestrator, replaces the party with fresh
 * copies and only then lets the fight begin. RestartBattle builds a new BattleInfo from the old
 * one and passes it through StartBattle, so a repetition is paid for in the same way.
 */
using Game.Battles.Costs;
using Game.Characters;
using Game.GuildBosses;
using Game.Players;
using Game.Saves;
using Game.Stages;
using Infrastructure.Diagnostics;

namespace Game.Battles.Starts;

public sealed class BattleStarter(
    IBattleOrchestrator orchestrator, BattlePaymentService payments, IBattleInfoCreator battleInfoCreator, ILocalPlayerProvider localPlayerProvider,
    ICharacterFactory characters, IPlayerFactory players, IMostRecentlyUsedPlayerCharactersManager recentCharacters,
    IMostRecentlyUsedCharactersManager recentKinds, IGuildBossBattleService guildBosses, ISaveGameService saves) : IBattleStarter
{
    IPlayer LocalPlayer => localPlayerProvider.LocalPlayer!;

    public bool StartBattle(BattleInfo battleInfo, bool isMultiBattle = false)
    {
        battleInfo.IsMultiBattle = isMultiBattle;
        // The guild boss is reserved before the payment, so a refusal costs nothing. If the
        // payment fails, the reservation is released through its nonce.
        if (battleInfo.StageData is GuildBossStageData && !guildBosses.TryBeginBattle(battleInfo)) return false;
        using var _ = saves.BeginTransaction();                   // saves the payment immediately, even if the game is closed during the battle
        try
        {
            if (!payments.TryPay(battleInfo))
            {
                if (battleInfo.guildBossNonce is { } nonce) guildBosses.ClearBattle(nonce);
                return false;
            }
            orchestrator.PlayerPotentialBattle(battleInfo);
            // One of these three conditions is enough for the enemies to start with full health.
            if (battleInfo is { RuzOriBattleInfo: not null } or { TowersArenaBattleInfo: not null } or { StageData: TowerAttackStageData })
                battleInfo.enemyPlayer!.HealParty();
            SendIntoBattle(battleInfo, battleInfo.localPlayer!.Party);
            foreach (var character in battleInfo.localPlayerStartingArmy) RememberUse(character.SerialId);
            orchestrator.StartBattle();
            return true;
        }
        catch
        {
            payments.Refund(battleInfo);                          // or the player would pay for each attempt
            throw;
        }
    }

    /// <summary>
    /// The new party goes into the old battle first, because CreateFreshCopy takes the heroes from
    /// there. An empty list counts as no new party.
    /// </summary>
    public bool RestartBattle(BattleInfo battleInfo, bool isMultiBattle = false, IReadOnlyList<ICharacter>? newParty = null)
    {
        if (newParty is [_, ..]) SendIntoBattle(battleInfo, newParty);
        if (ReCreateBattleInfo(battleInfo) is not { } fresh) return false;
        StartBattle(fresh, isMultiBattle);
        return true;
    }

    /// <summary>
    /// Null if none of the old heroes is left. The dragon is taken in its current state, or as it
    /// was in the old battle if the player no longer has it.
    /// </summary>
    BattleInfo? ReCreateBattleInfo(BattleInfo old)
    {
        var fresh = battleInfoCreator.CreateFreshCopy(old);
        if (fresh.localPlayerStartingArmy.Count == 0) return null;
        if (old.IsQuickBattle)
        {
            fresh.IsQuickBattle = true;
            fresh.ResetAutoFlags(true);
        }
        if (old.FriendlyDragon is { } dragon) fresh.localPlayer!.Dragon = LocalPlayer.GetCharacterBySerialId(dragon.SerialId) ?? dragon;
        return fresh;
    }

    /// Adds copies of the party to the battle, with their rank limited as the stage requires.
    void SendIntoBattle(BattleInfo battleInfo, IEnumerable<ICharacter> party)
    {
        // The heroes are copied without an owner, since the player who receives them is only being
        // created from them. The dragon can already be given that player.
        var player = players.CreateForBattle(party.Select(hero => Copy(hero, null)), LocalPlayer);
        if (battleInfo.FriendlyDragon is { } dragon) player.Dragon = Copy(dragon, player);
        battleInfo.localPlayer = player;
        battleInfo.PlayerPartyChanged();

        ICharacter Copy(ICharacter character, IPlayer? owner)
            => characters.CreateCharacterFromExisting(character, owner, shouldCacheStats: true, battleInfo.PotentialRankCap);
    }

    /// <summary>
    /// Marks the player's own hero as used instead of the copy that fights. The hero may be gone by
    /// now, which is logged and doesn't stop the battle.
    /// </summary>
    void RememberUse(int serialId)
    {
        if (LocalPlayer.GetCharacterBySerialId(serialId) is not { } hero)
        {
            BugsnagWrapper.Breadcrumb($"Character with serial id {serialId} sacrificed?");
            return;
        }

        hero.RecentTimeSet();
        recentCharacters.UseCharacter(hero);
        recentKinds.UseCharacterBaseData(hero.BaseData);
    }
}
