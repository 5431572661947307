/*
 * Builds the banner and the damage counter once, in AddTo, and refills them each time the screen
 * raises Loaded. The local variable dealt is shared by the animation and the Loaded handler, so
 * the handler sets it before it starts the count. Results of other battles hide the banner and
 * leave the counter stopped.
 */
using Engine.Animation;
using Engine.Building;
using Game.Completion.Results;
using Game.Guilds.Banners;
using Game.Identity;
using Game.Stages;
using static Game.Wording.GameConsts.GuildBoss.CompletionScreen;

namespace Game.GuildBosses;

/// After a battle with a guild's boss: its banner unrolls, and what was dealt is counted up.
sealed class GuildBossResultAddition(ILocalArenaPlayerProvider online) : IResultAddition
{
    const string Count = "Count";
    const float CountSeconds = 1.2f;

    public void AddTo(CompletionScreenView result)
    {
        var banner = result.titleAreaView.GuildBanner(width: 132).Top(y: -4);
        banner.Object.Index = 0;
        var (label, dealt) = (result.centeredContentTopLabel, 0);
        // The track multiplies a share from 0 to 1 by the damage: at 0.5, 1000 shows as 500. The
        // closing call writes the integer itself, because a float product can miss large values.
        var counting = label.Object.Add(new Animator { IsUnscaled = true }).State(Count, new Clip(CountSeconds)
            .Track(share => label.RichText = DamageDealt((long)(share * dealt)), (0, 0), (CountSeconds, 1))
            .Call(CountSeconds, () => label.RichText = DamageDealt(dealt)));
        result.Loaded += payload =>
        {
            var battle = payload.Battle is { StageData: GuildBossStageData } fought ? fought : null;
            banner.Object.SetActive(battle is not null);
            counting.Stop();
            if (battle is null) return;
            dealt = battle.guildBossDamageData.damage;
            banner.DisplayBanner(online.LocalArenaPlayer?.guildItemData?.banner);
            banner.Roll();
            banner.Unroll();
            counting.Play(Count);
        };
    }
}
