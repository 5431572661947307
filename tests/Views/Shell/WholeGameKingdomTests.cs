/*
 * Visits the shop, quests, letters, passes, mines and builders of a grown player, claiming and
 * buying as it goes. The inherited test plays these errands in order in one game, so they share
 * one purse, one save and one clock.
 */
namespace Tests.Shell;

public sealed class WholeGameKingdomTests : WholeGameErrandTests
{
    /// <summary>
    /// The errand with "clock 1d" stands last, since any errand after it would run on the next day.
    /// The player is written at day 180, so one day later the gift to tap is that of Day 181. The
    /// door that starts with "drag" is sent as a command of its own, followed by a rest, before the
    /// test looks for PillarsOfPower, which is out of view until then.
    /// </summary>
    protected override IEnumerable<Errand> Errands =>
    [
        new("Shop", "tap FREE / rest 2 / try Collect"),
        new("Shop", "tap Puppet show / tap Bravo! / gone Bravo!"),
        new("PromotedOffer", "await Special / rest .5 / tap Offers / rest 1 / tap Buy now* / await Buy now / rest .5 / tap Buy now / tap CollectButton"),
        new("Quests", "tap Weekly / await All weekly quests / tap Daily / tap Claim#2 / await 1/7 CLAIMED"),
        new("Inbox", "await Letters stay* / tap Claim / gone Claim"),
        new("Portrait", "tap Settings / tap More / await Daily gifts"),
        new("Passes", "tap BattlePass / tap Tab / await Go / tap Tab / tap FreeTier-* / rest 1"),
        new("Passes", "tap ForgePass / tap FreeTier-* / rest 1"),
        new("MiniEvent*", "tap Album / tap OpenPacks / tap Sunburst / tap Collect / await Get more"),
        new("GoldMine", "tap Workers / tap Edit / tap AllHeroesCell#5 / tap AllHeroesCell#4 / tap AllHeroesCell#3 / tap Done / await At full speed*"),
        new("Builders", "tap DiamondMine / tap 100 / await Open the mine* / rest .5 / tap 100 / await Diamond Mine, level 1"),
        new("drag 600 850 150 850", "tap PillarsOfPower / tap Force1 / await 1/10"),
        new("Builders", "tap Builder1 / tap Upgrade / await Needed / rest .5 / tap Upgrade / gone Needed"),
        new("Builders", "tap CraftArtifacts / tap Order / rest .5 / tap StartJob / await Skip"),
        new("Builders", "tap HatchDragonEggs / tap Order / rest .5 / tap StartJob / await Skip"),

        // On the next day, toasts cover the buttons for a while.
        new("Portrait", "tap Settings / tap More / await Daily gifts / rest .5 / clock 1d / rest 15 / tap Daily gifts / tap Day 181 / tap CollectButton / gone CollectButton"),
    ];
}
