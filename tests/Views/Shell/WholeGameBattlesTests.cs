/*
 * Plays campaign stages, dungeons, a portal, an island and a raid from the home screen to their
 * results, one after another in one game and on one save. Fight begins by awaiting Rewards; the
 * raid awaits another text first and so uses GoOn.
 */
namespace Tests.Shell;

public sealed class WholeGameBattlesTests : WholeGameErrandTests
{
    /// <summary>
    /// On the island, the first tap on NextPage has to succeed, while the three tries after it may
    /// find no such button, so the number of pages can vary.
    /// </summary>
    protected override IEnumerable<Errand> Errands =>
    [
        new("Battle", $"tap Campaign / tap Prize / tap CollectButton / rest 1 / tap Nightmare / rest .5 / tap Hard / rest 1 / tap Land1 / tap Stage1 / {Fight} / await Next / await Blitz"),
        new("Battle", $"tap Campaign / rest 1 / tap Nightmare / rest .5 / tap Brutal / rest 1 / tap Land1 / tap Stage1 / await Rewards / rest .5 / tap Battle / {Choose} / tap Battle / await The Broken Gate (Brutal) cleared!"),
        new("Battle", $"tap Dungeons / tap Artifacts / await Asle’s Peak / rest .5 / tap Accessories / tap Ethereix’s Crypt / await Level 20 / rest 1 / tap Battle / {Fight} / await Next"),
        new("Battle", $"tap Phantom Portal / tap The Pink Portal / await Level 20 / rest 1 / tap Battle / await Rewards / rest .5 / tap Battle / {Choose} / tap Battle / await Next"),
        new("Battle", $"await Campaign / wheel 360 900 2000 / rest 1 / tap Mystery Island / tap NextPage / rest 1 / try NextPage / rest 1 / try NextPage / rest 1 / try NextPage / rest 2 / tap tile / rest 3 / tap tile / {Fight} / tap Continue / await Bosses"),
        new("Raiders", $"await One of these rewards / {GoOn} / tap Continue"),
    ];
}
