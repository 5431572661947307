/*
 * Turns a BattleRequest into a BattleInfo: it creates the waves, equips them if requested, wraps
 * both sides in players of their own and takes over the remaining settings. CreateFreshCopy
 * translates a former battle back into a request and sends it through the same CreateBattleInfo,
 * so a setting has to be listed in both methods to survive a repetition.
 * CreateFauxBattleInfoForPartySelection bypasses this path and needs neither stage nor waves.
 * Copies of heroes and dragons are made in Copy, which also turns on the caching of their stats.
 */
using Game.Arena;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.Players;
using Game.Players.Statuses;
using Game.Stages;
using Infrastructure.Chance;

namespace Game.Battles.Starts;

public sealed class BattleInfoCreator(
    ILocalPlayerProvider localPlayerProvider, ICharacterFactory characters, IPlayerFactory players, IBattlePreferencesProvider preferences,
    IMultiBattleManager multiBattles, IPveRecommendedArtifactsManager artifacts, IRovuvodeDefinitionProvider dungeons) : IBattleInfoCreator
{
    /// <summary>
    /// The opponent for party selection, created at the first use and then shared by the later
    /// selections.
    /// </summary>
    IPlayer? emptyPlayer;

    public BattleInfo CreateBattleInfo(BattleRequest request)
    {
        var (stage, difficulty) = request;
        var enemies = stage.EnemyWaves(difficulty, characters, forDisplay: false);
        var enemyExtras = stage.EnemyExtrasWaves(difficulty, characters, forDisplay: false);
        var friendlyExtras = stage.FriendlyExtrasWaves(difficulty, characters, forDisplay: false);
        // Extras can be null, which counts as no waves. The friendly ones are equipped too. This
        // happens before CreateEnemy, which puts the characters of the enemy waves into the enemy
        // player and heals them.
        if (request.populateEnemiesWithRecommendedArtifacts)
            foreach (var wave in enemies.Concat(enemyExtras ?? []).Concat(friendlyExtras ?? [])) artifacts.AddRecommendedArtifactsToEnemies(wave, difficulty);

        var info = new BattleInfo(CreateFriend(request), CreateEnemy(request, enemies))
        {
            StageData = stage,
            difficulty = difficulty,
            Title = request.battleTitle,
            Seed = GameRandom.Next(),
            enemyCharactersPerWave = enemies,
            enemyExtrasPerWave = enemyExtras,
            friendlyExtrasPerWave = friendlyExtras,
            PortalSpawns = stage is RovuvodeStageData { IsPortalStage: true } portal ? PlanSummons(portal, difficulty) : [],
            BattleConfigKey = request.battleConfigKey,
            PartyKeyPrefix = request.partyKeyPrefix,
            PartyKeyPreset = localPlayerProvider.Player.data.GetSagaProgressData(
                SagaDifficulty.Normal).lastPickedPartyPresetPerFeature.GetValueOrDefault(request.partyKeyPrefix ?? ""),
            DidCompleteBefore = request.didCompleteBefore,
            ShouldShowDialogs = request.showBattleDialogs,
            AutoButtonState = request.autoBattleButtonState,
            OverrideBattleRulesPack = request.overrideBattleRulesPack,
            PopulateEnemiesWithRecommendedArtifacts = request.populateEnemiesWithRecommendedArtifacts,
            rewardsBoosterType = request.rewardBoosterType,
            guildBossCategory = request.guildBossCategory,
            guildBossType = request.guildBossType,
            guildBossDifficulty = request.guildBossDifficulty,
            RuzOriBattleInfo = request.ruzOriBattleInfo,
            TowersArenaBattleInfo = request.towersArenaBattleInfo,
            VazovidiBattleInfo = request.vazovidiBattleInfo,
            isExploreContext = request.isExploreContext,
            CompletionTopPanelState = request.completionTopPanelState,
            TowerAttackNumber = request.towerAttackNumber,
        };
        // Both flags start with the same value. Disabled gives false. Enabled gives true while a
        // multi-battle is running or if auto-battle is switched on in the saved config; a missing
        // key or config counts as off. Any other button state gives null.
        info.WasAutoBattleUsed = info.WasEntirelyAutoBattle = request.autoBattleButtonState switch
        {
            ButtonState.Disabled => false,
            ButtonState.Enabled => multiBattles.IsMultiBattleRunning || preferences.GetForConfigId(request.battleConfigKey)?.isAutoBattleEnabled == true,
            _ => null,
        };
        return info;
    }

    /// <summary>
    /// The former result changes the request. After a first victory with the button Disabled, the
    /// copy has it Enabled and counts as completed before; after a defeat the button stays Enabled
    /// only if it was, and any other state becomes Disabled. toCopy needs stage data. The copy gets
    /// a new seed, and dialogs are off, as the request leaves them at their default. The player's
    /// dragon isn't part of the request either: BattleStarter sets it afterwards.
    /// </summary>
    public BattleInfo CreateFreshCopy(BattleInfo toCopy)
    {
        var isWon = toCopy.result == BattleInfoResult.Victory;
        return CreateBattleInfo(new(toCopy.StageData!, toCopy.difficulty)
        {
            autoBattleButtonState = isWon || toCopy.AutoButtonState == ButtonState.Enabled ? ButtonState.Enabled : ButtonState.Disabled,
            battleConfigKey = toCopy.BattleConfigKey,
            partyKeyPrefix = toCopy.PartyKeyPrefix,
            didCompleteBefore = isWon || toCopy.DidCompleteBefore,
            playerPartyOverride = [.. toCopy.localPlayerStartingArmy.Select(CopyWithPosition).OfType<ICharacter>()],
            battleTitle = toCopy.Title,
            rewardBoosterType = toCopy.rewardsBoosterType,
            guildBossDifficulty = toCopy.guildBossDifficulty,
            guildBossCategory = toCopy.guildBossCategory,
            guildBossType = toCopy.guildBossType,
            vazovidiBattleInfo = toCopy.VazovidiBattleInfo,
            populateEnemiesWithRecommendedArtifacts = toCopy.PopulateEnemiesWithRecommendedArtifacts,
            isExploreContext = toCopy.isExploreContext,
            completionTopPanelState = toCopy.CompletionTopPanelState,
            overrideBattleRulesPack = toCopy.OverrideBattleRulesPack,
            towerAttackNumber = toCopy.TowerAttackNumber,
            enemyDragon = (toCopy.StageData as TowerAttackStageData)?.EnemyDragon,
        });

        // The copy is made from the hero as the player has it now, so the place in the formation
        // has to be taken from the old battle. A hero who is gone gives null, which OfType drops.
        ICharacter? CopyWithPosition(ICharacter original)
        {
            var hero = CopyHero(original.SerialId);
            hero?.Position = original.Position;
            return hero;
        }
    }

    /// <summary>
    /// Takes the real local player instead of a copy, as nobody fights here. Without maxHeroesCount
    /// the usual maximum party size applies.
    /// </summary>
    public BattleInfo CreateFauxBattleInfoForPartySelection(string battleConfigKey, string partyKey, bool forceDragonsSupport,
        int? maxHeroesCount = null, FullBattleRulesPack? overrideBattleRulesPack = null, bool allowEmptyAssignments = false) =>
        new(localPlayerProvider.Player, emptyPlayer ??= players.Create([], 0, null))
        {
            BattleConfigKey = battleConfigKey,
            PartyKeyPrefix = partyKey,
            DidCompleteBefore = true,
            forceDragonsSupport = forceDragonsSupport,
            MaxHeroesCount = maxHeroesCount ?? BattleInfo.MaxPartySize,
            OverrideBattleRulesPack = overrideBattleRulesPack,
            AllowEmptyAssignments = allowEmptyAssignments,
        };

    /// <summary>
    /// ToPortalSpawnInfo fills the list that it is given, so the plan is created first and returned
    /// after the call.
    /// </summary>
    List<PortalSpawnInfo> PlanSummons(RovuvodeStageData portal, SagaDifficulty difficulty)
    {
        var (enemies, plan) = (portal.EnemyDefinition(difficulty), new List<PortalSpawnInfo>());
        enemies.ToPortalSpawnInfo(dungeons.GetWaveConfigForStage(portal, enemies.Waves.Count), plan);
        return plan;
    }

    /// <summary>
    /// A party override wins over the serial ids and is used as it is, so the caller has to pass
    /// copies. With the ids 5 and 9, of which the player no longer has 9, the party is the copy of
    /// 5 alone. The dragon follows in a second step because its copy needs the new player as its
    /// owner.
    /// </summary>
    Player CreateFriend(BattleRequest request)
    {
        var party = request.playerPartyOverride ?? request.playerPartySerialIds.Select(CopyHero).OfType<ICharacter>();
        var friend = players.CreateForBattle(party, localPlayerProvider.Player);
        friend.Dragon = Copy(request.playerDragonOverride, friend);
        return friend;
    }

    /// <summary>
    /// The enemy player holds the characters of all enemy waves at once, while the extras stay
    /// outside. Healing comes last, so that it works with the dragon and the bonuses already in
    /// place.
    /// </summary>
    Player CreateEnemy(BattleRequest request, IEnumerable<IEnumerable<ICharacter>> waves)
    {
        var enemy = players.Create(waves.SelectMany(wave => wave), 0, null);
        enemy.Dragon = Copy(request.enemyDragon, enemy);
        if (request.enemyPillarsStatuses is { } pillars) enemy.AddExternalStatusProvider(GlobalStatusType.PillarsOfPower, new ListStatusesProvider(pillars));
        if (request.enemyRuzOriStatuses is { } arena) enemy.AddExternalStatusProvider(GlobalStatusType.RuzOri, new ListStatusesProvider(arena));
        enemy.HealParty();
        return enemy;
    }

    ICharacter? CopyHero(int serialId) => Copy(localPlayerProvider.Player.GetCharacterBySerialId(serialId), localPlayerProvider.Player);

    /// <summary>
    /// Null stays null, so callers can pass a missing hero or dragon without a check.
    /// </summary>
    ICharacter? Copy(ICharacter? character, IPlayer owner)
        => character == null ? null : characters.CreateCharacterFromExisting(character, owner, shouldCacheStats: true);
}
