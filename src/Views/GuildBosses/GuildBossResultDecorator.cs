/*
 * Builds the banner, damage counter and chest icon once, in AddTo, and refills them whenever the
 * screen raises Loaded. The local variables dealt and won carry the battle's values from that
 * handler to the animation and to the chest's click, so they are set before the count starts. The
 * chest stays hidden until the count ends and appears only if ChestOf found one.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Game.Battles;
using Game.Completion.Results;
using Game.GuildBosses.Services;
using Game.Guilds.Banners;
using Game.Identity;
using Game.Kit;
using Game.Rewards.Chances;
using Game.Stages;
using Game.Widgets.Flights;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.Wording.GameConsts.GuildBoss.CompletionScreen;

namespace Game.GuildBosses;

/// Adds the guild's banner, the damage and the resulting chest to the result of a guild boss battle. A click shows the chest's possible content.
sealed class GuildBossResultDecorator(
    ILocalArenaPlayerProvider arenaPlayers, IGuildBossDataManager data, GuildBossesDataObject bosses, GuildBossChestFactory chestFactory,
        IProjectContextSignalBus signals)
    : IResultScreenAddition
{
    const string Count = "Count";
    const float CountSeconds = 1.2f;

    public void AddTo(CompletionScreenView result)
    {
        var banner = result.titleAreaView.GuildBanner(width: 132).Top(y: -4);
        banner.Object.Index = 0;
        var (label, dealt) = (result.centeredContentTopLabel, 0);
        ChanceReward? won = null;
        var chest = label.Object.Parent!.Icon("chest", 124).Top(124, 124, y: 884);
        // Reads won at the time of the click. The chest is activated only when won is set, which
        // is what the ! relies on.
        chest.Clickable().Clicked += () => signals.TryFire(new ShowChanceRewardDialogSignal(won!));
        var counting = label.Object.Add(new Animator { IsUnscaled = true }).State(Count, new Clip(CountSeconds)
            .Track(share => label.RichText = DamageDealt((long)(share * dealt)), (0, 0), (CountSeconds, 1))
            .Call(CountSeconds, () =>
            {
                // Replaces the last float product with the exact integer before the chest appears.
                label.RichText = DamageDealt(dealt);
                if (chest.Object.SetActiveState(won is not null)) ImpactScaleTween.Of(chest.Object).Hit(1.3f).Forget();
            }));
        result.Loaded += payload =>
        {
            var battle = payload.Battle is { StageData: GuildBossStageData } fought ? fought : null;
            banner.Object.SetActive(result.titleAreaView.HasBanner = battle is not null);
            chest.Hidden();
            // Ends a count still running from an earlier load, so that its closing call can't
            // reveal the chest too early.
            counting.Stop();
            if (battle is null) return;
            (dealt, won) = (battle.guildBossDamageData.damage, ChestOf(battle));
            if (won is not null) chest.ShowIcon(won.ClosedSprite ?? "chest");
            banner.DisplayBanner(arenaPlayers.LocalArenaPlayer?.guildItemData?.banner);
            banner.Roll();
            banner.Unroll();
            counting.Play(Count);
        };
    }

    /// The chest that the player has earned by his total damage to the guild boss. Null if the damage is too low for one.
    ChanceReward? ChestOf(BattleInfo battle)
    {
        // Takes the player's total from the boss's record, not the damage of this battle: with 300
        // dealt now and 900 in the record, the chest is the one for 900. Without a record the
        // damage is 0.
        var damage = data.GetCurrentBossData(battle.guildBossCategory, battle.guildBossType, battle.guildBossDifficulty)?.playerTotalDamage ?? 0;
        var prize = bosses.bossesData[battle.guildBossType]?.difficultyData[battle.guildBossDifficulty]?.GetRewardForDamage(damage);
        return chestFactory.Make(prize, battle.guildBossType, data.GetCurrentCycleData(battle.guildBossCategory)?.Group);
    }
}
