/*
 * Writes in the chat, founds a guild, uses its shop, fights its bosses, then plays an event's boss
 * and a series of battles. All of it happens in one game on one save, and the order matters: the
 * later guild errands need the guild that the second errand founds.
 */
namespace Tests.Shell;

public sealed class WholeGameCompanyTests : WholeGameErrandTests
{
    /// <summary>
    /// A changed patience has to be put back to 300 within its errand, because the same game goes
    /// on with the next one. In the last errand, a 0 must appear with Preset2 and vanish with
    /// Preset1 before the battles begin.
    /// </summary>
    protected override IEnumerable<Errand> Errands =>
    [
        new("MiniChat", "tap I promise / tap TextFieldBackground / type Good morning / key Enter / await Good morning"),
        new("LiveEvents.Guild.Tab.Guild", "tap Create a guild / tap Name / type Larks of Dawn / key Enter / tap Create a guild* / tap To the guild / await InfoTab"),
        new("LiveEvents.Guild.Tab.Guild", "tap ShopTab / tap Price / rest .5 / tap Buy now* / rest 2 / try Collect / await Sold out"),
        new("LiveEvents.Guild.Tab.Guild", $"tap BossesTab / tap The Great Spider* / await Possible artifact sets / rest .5 / tap Battle / {Choose} / tap Battle / tap Auto / await You win*"),

        // Auto-battle and speed are already set. A boss who heals himself can take a long time.
        new("LiveEvents.Guild.Tab.Guild", $"tap BossesTab / tap SceneryPanel#2 / await Possible accessory sets / rest .5 / tap Battle / {Choose} / tap Battle / patience 900 / await You win Rider chest* / patience 300"),
        new("MiniEvent*", $"tap Boss / rest .5 / tap Battle / await Rewards / tap Leaderboard / await Avatar / key Escape / gone Avatar / {Fight} / await Next"),
        new("Battle", $"tap Campaign / tap Nightmare / rest .5 / tap Brutal / rest 1 / tap Land1 / tap Stage1 / await Rewards / rest .5 / tap Battle / {Choose} / tap Preset2 / await 0 / tap Preset1 / gone 0 / tap Multi Battle / await How many battles? / rest .5 / tap Battle ×* / tap Battle: 1/* / await Back / rest .5 / tap Stop / tap Done / await The Broken Gate (Brutal) cleared!"),
    ];
}
