/*
 * Takes a grown player through summoning, fusing, levelling, artifacts, ratings and training by a
 * list of errands, which the inherited test plays in order in one running game. It goes home
 * before each errand, comes to the screen through the door, then sends the commands. The errands
 * share one save, so what one of them spends or changes stays so for those after it. The verdict
 * falls at the end, when the game must close with code 0 and no error text.
 */
namespace Tests.Shell;

public sealed class WholeGameArmyTests : WholeGameErrandTests
{
    /// From level 1 to 10, the last one of rank 1.
    static readonly string AllTomes = string.Join(" / ", Enumerable.Repeat("tap Plus", 12));

    /// The heroes of the first smaller recipe.
    static readonly string Ingredients = string.Join(" / ", Enumerable.Range(1, 3).Select(index => $"tap Place{index}#2 / tap AllHeroesCell / rest .5"));

    /// With this option, the artifact is upgraded without an animation, so its last sub-stat is visible at once.
    const string AtOnce = "tap AutoUpgradeOptions / tap Switch / tap Upgrade to Level 16 / tap Upgrade to Level 16 / patience 0 / gone New perk / patience 300";

    /// <summary>
    /// The first step also tells when the screen is open: the test takes the text after its first
    /// space, so "tap Summon2" waits for Summon2, and "await Choose a hero to level up" for the
    /// whole phrase. A list must therefore begin with a command whose target appears on the opened
    /// screen. Only a slash between spaces splits the commands, so "await 1/12" stays in one piece.
    /// </summary>
    protected override IEnumerable<Errand> Errands =>
    [
        new("Tavern", "tap Summon2 / tap SummonOne / tap Done / await SummonMany"),
        new("DragonsNest", "tap Summon102 / tap SummonOne / tap Done / await SummonOne"),
        new("Tavern", $"tap Fusion / tap hildegard / {Ingredients} / tap FuseButton#2 / tap FUSE / tap Done / await Place1"),
        new("Altar", $"await Choose a hero to level up / tap AllHeroesAltarCell#6 / {AllTomes} / tap Offer / tap Continue / tap Rank / tap Plus / tap Offer / tap Continue / tap Ascend / tap Offer / tap Continue"),
        new("Heroes", "tap Dragons / tap Dragon / tap Level up / tap Auto / tap Max / tap Offer / tap Continue / rest .5 / tap Pill#2 / rest .5 / tap Go@Dragon shop / await Dragon eggs"),
        new("Heroes", "await HeroCell#9 / tap HeroCell#1 / tap Skills / tap Unlock / await Choose one / tap TalentSlot / rest .5 / tap Unlock / await 1/12"),
        new("Heroes", "await HeroCell#9 / tap HeroCell#1 / tap Artifacts / rest .5 / tap WeaponSlot / rest .5 / tap Enchant / await Adds * / rest .5 / tap Enchant / await 2 / key Escape / rest 1 / tap Upgrade / await Upgrade to Level 16 / tap Upgrade / rest .5 / tap Upgrade to Level 16 / await 16"),
        new("Heroes", $"await HeroCell#9 / tap HeroCell#1 / tap Artifacts / rest .5 / tap WeaponSlot / rest .5 / tap Take off / await Sell* / rest .5 / tap Take off / await No Weapon yet / rest .5 / tap ArtifactPickerItemView#1 / tap Equip / await Upgrade to Level 4 / {AtOnce} / rest 1 / key Escape / rest 1 / tap SellSome / tap ArtifactPickerItemView / await 1 chosen / tap Sell / rest .5 / tap Sell / await 0 chosen"),
        new("Heroes", "await HeroCell#9 / tap HeroCell#1 / tap RatingsButtonView / await Rate / rest 1 / tap Rate#1 / await Click the stars / rest .5 / tap Star#4 / gone Click the stars"),
        new("Heroes", "tap Book / tap Bosses / await Overseer Dagna"),
        new("Builders", "tap TrainingSlot / await Choose hero / rest .5 / tap Action / rest .5 / tap AllHeroesCell#6 / await 0%"),
        new("RecruitmentCenter", "tap Floating0 / tap Order / rest .5 / tap StartJob / await Skip"),
    ];
}
