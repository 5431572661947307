/*
 * Catches the summon animation at chosen moments, for single heroes, a dragon, shards and ten
 * heroes at once. One and Many only prepare rewards; Sample does the work, opening the animation,
 * waiting until it reveals and then running the given seconds. The same summon can therefore
 * appear twice, as azhul does after .3 and after 5 seconds.
 */
using Game.Rewards;
using Game.Summons;
using Game.Summons.Reveal;
using Tests.Screens;

namespace Tests.Summons;

/// Samples of the most spectacular moments of a summon.
public sealed class RevealSceneTests : SceneTests
{
    /// <summary>
    /// Supplies what the button for another summon displays. Its action is empty, so nothing would
    /// be summoned.
    /// </summary>
    static readonly SummonAgain summonAgain = new(() => { }, () => ("horn-premium", 1, true), () => "Chance up!");

    public override IEnumerable<Sample> Samples =>
    [
        One("Reveal-Black", "azhul", seconds: .3),
        One("Reveal-Epic", "azhul", seconds: 5),
        One("Reveal-Light", "seraphine", seconds: 1.1),
        One("Reveal-Legend", "seraphine", seconds: 5),
        One("Reveal-Egg", "rime", seconds: .35, DragonSummonBackgroundType.Common),
        One("Reveal-Dragon", "rime", seconds: 5, DragonSummonBackgroundType.Common),
        Sample("Reveal-Shards", [Of(PlayerReward.PlayerShardReward(RealContent.IdOf("rime"), 8))], seconds: 5, DragonSummonBackgroundType.Featured),
        Many("Reveal-Tumbling", seconds: 1.7),
        Many("Reveal-Ten", seconds: 5),
    ];

    protected override bool CanBeLeft => false;

    /// <summary>
    /// A hero is either new or was there before, so one flag sets both.
    /// </summary>
    static SummonedReward Of(PlayerReward reward, bool isNew = false) => new(reward, isNew, HadHero: !isNew, Label: null);

    static Sample One(string name, string who, double seconds, DragonSummonBackgroundType? nest = null)
        => Sample(name, [Of(PlayerReward.PlayerRewardHero(RealContent.IdOf(who)), isNew: true)], seconds, nest);

    static Sample Many(string name, double seconds)
        => Sample(name, [.. Samples10.Select(who => Of(PlayerReward.PlayerRewardHero(RealContent.IdOf(who))))], seconds, nest: null, isTogether: true);

    static string[] Samples10 => ["pip", "robin", "azhul", "snikkit", "hrolf", "tilda", "vesper", "morwen", "kaya", "seraphine"];

    static Sample Sample(string name, IReadOnlyList<SummonedReward> rewards, double seconds, DragonSummonBackgroundType? nest, bool isTogether = false) => new(SummonAnimationScene.Name)
    {
        Name = name,
        Opening = game =>
        {
            // The outcome is a completed task, so the animation has nothing to wait for. A nest
            // marks a dragon summon, and only samples without one offer another summon.
            var (summonAnimations, reveal) = (game.Kingdom.Get<ISummonAnimationUIController>(), new SummonRevealOptions(Task.FromResult<SummonOutcome?>(new(rewards))) { Nest = nest, Again = nest is null ? summonAgain : null });
            var loop = game.Host.Scene.Loop;
            // Summoning many is only begun here and its task is dropped; the wait below covers
            // both ways.
            if (isTogether) _ = loop.Begin(() => summonAnimations.RevealMany(reveal));
            else game.Open(() => summonAnimations.Reveal(reveal));
            // The seconds count from the start of the reveal, not from the opening, so loading
            // time doesn't shift the moment. While there is no animation yet, the comparison with
            // null is false and the wait goes on.
            game.Open(() => loop.Until(() => game.Shown<SummonAnimationManager>()?.IsRevealing == true));
            game.Host.Run(seconds);
        },
    };
}
