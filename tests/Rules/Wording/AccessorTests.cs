/*
 * Checks the texts that static accessors build from the game's wording. Composed pairs chosen
 * calls with their exact English results. Every_accessor_gives_a_finished_text covers breadth
 * instead: it finds accessors by reflection through groups and WithNested, calls them with the
 * combinations from Arguments and Samples, and searches the results for leftovers with Unfinished.
 * A third test does the same for the names and descriptions of consumable items. The tests need
 * the real tables, which stand in for the shared static data from construction until Dispose, and
 * the two broad ones also switch the language while they run.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Abilities;
using Game.GuildBosses;
using Game.Missions;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.StaticData;
using Game.Summons;
using Game.Wording;
using Infrastructure.Localization;
using Tests.Infrastructure;
using Xunit;
using static Game.Wording.GameConsts;
using static Game.Wording.GameConsts.Quests.Progress;

namespace Tests.Wording;

public sealed partial class AccessorTests : IDisposable
{
    /// <summary>
    /// Types whose public static methods returning a string are called in each language. WithNested
    /// adds their public nested types, so a nested type is listed by itself only where its outer
    /// type isn't, as with Energy.Notifications. A new accessor in one of these types is tested
    /// without a change here, as long as Samples can make its arguments.
    /// </summary>
    static readonly Type[] groups =
    [
        typeof(GameConsts.Artifacts), typeof(GameConsts.GetMore), typeof(ExchangeMixer), typeof(TrainingGrounds), typeof(PillarsOfPower), typeof(GameConsts.DailyDiamonds), typeof(Rovuvode),
        typeof(Time), typeof(GameConsts.LiveEvents), typeof(RuzOri), typeof(RuzOriArena), typeof(ArenaValues), typeof(BoostedSummon), typeof(NewsAnnouncement),
        typeof(Guilds), typeof(StageLeaderboard), typeof(GuildBoss), typeof(TalentTree), typeof(Blitz), typeof(UnlockValues), typeof(Energy.Notifications),
        typeof(Pass.PremiumPass.UnavailableDialog),
    ];

    /// <summary>
    /// xUnit creates an instance for each test case, so each case starts with the real tables and
    /// Dispose ends the replacement afterwards.
    /// </summary>
    readonly IDisposable content = DataLoader.Replace(RealContent.Tables);

    public static TheoryData<GameLanguages> Languages => AbilityTextTests.Languages;

    /// <summary>
    /// The texts are delegates because member data is read before a test instance exists. Called
    /// inside the test, they find the real tables in place. Results are compared character for
    /// character, so markup, line breaks and double spaces count.
    /// </summary>
    public static TheoryData<Func<string>, string> Composed => new()
    {
        { () => UPGRADE_HEROES_TO_LEVEL(1, 10, ObjectRarity.Epic), "Upgrade an Epic Hero to Level 10" },
        { () => UPGRADE_HEROES_TO_LEVEL(0, 5), "Upgrade 0 Heroes to Level 5" },
        { () => UPGRADE_HEROES_TO_LEVEL(1, 5, heroType: CharacterRole.Healer), "Upgrade a  <sprite name=\"CharacterInfo-Icon-Support-Healer\"><link=characterRole_13><u>Healer</u></link> Hero to Level 5" },
        { () => UNLOCK_TALENT_TIER(2, 0), "Unlock Tier 2 Talent for 0 Hero" },
        { () => COUNT_UPGRADE_ARTIFACT_TO_LEVEL(1, 5), "Upgrade an Artifact to Level 5" },
        { () => WIN_REWARD_TYPE_FROM_DUNGEONS(2, null, null, 10, ArtifactSetType.Artifacts, minRank: 3), "Win 2 Rank 3 or higher Artifacts from Level 10 or higher of any Artifact Dungeon" },
        { () => WIN_REWARD_TYPE_FROM_DUNGEONS(1, null, "Crypt", 20, ArtifactSetType.Artifacts, ArtifactType.Helmet, 4, 4), "Win 1 Rank 4 Helmet Artifact from Level 20 of Crypt" },
        { () => WIN_REWARD_TYPE_FROM_DUNGEONS(1, null, "", null, ArtifactSetType.Accessories, maxRank: 3), "Win 1 Rank 1-3 Accessory from any Accessory Dungeon" },
        { () => WIN_ARTIFACT_SET_FROM_EPISODE("", 0, [ArtifactType.Ring], "3-5", SagaDifficulty.Hard), "Win <link=artifactType_6><u>Ring</u></link>  Artifact from clearing Stage 3-5 on Hard" },
        { () => COUNT_GUILD_BOSS_DAMAGE(250000, true, GuildBossDifficulty.Hard), "Deal 250K damage to the Guild Boss on Hard or higher difficulty" },
        { () => BoostedSummon.BoostedRarityTitle((ObjectRarity.Epic, null)), "EPIC boost!" },
        { () => BoostedSummon.BoostedRarityTitle((ObjectRarity.Epic, ObjectRarity.Legendary)), "EPIC/LEGENDARY boost" },
        { () => Boosted(4, isDragon: false, goesOn: true), "Ida comes 4 times as often.\n\nThe chance for Ida stays for next time." },
        { () => Boosted(2, isDragon: false, goesOn: true), "Ida comes 2 times as often.\n\nWith bad luck the chance for Ida grows, up to 4x. The chance for Ida stays for next time." },
        { () => Boosted(2, isDragon: true, goesOn: false), "Ida hatches 2 times as often.\n\nIt ends when Ida joins you." },
        { () => GuildBoss.LockedPopupText(GuildBossDifficulty.Normal), "Defeat the boss on Easy first" },
        { () => GameConsts.LiveEvents.GetSummonCurrency(SummonCurrency.CHRISTMAS), "<style=Epic>Frostfest Brew</style>" },
        { () => Healing(.53f), "+53%" },
        { () => Healing(.255f), "+25%" },
    };

    public void Dispose() => content.Dispose();

    [Theory, MemberData(nameof(Composed))]
    public void Texts_are_put_together(Func<string> text, string expected) => Assert.Equal(expected, text());

    [Theory, MemberData(nameof(Languages))]
    public void Every_accessor_gives_a_finished_text(GameLanguages language)
    {
        // The language and the collector of reports must be in place before the queries below are
        // enumerated, because the accessors run only then.
        using var spoken = Texts.Replace(language);
        using var reports = new Reports();
        // GetMethods also returns the getters of properties, so string properties are checked like
        // methods without parameters. The method's name goes in front of the text to tell in a
        // failure which accessor gave it.
        var texts = from method in groups.SelectMany(WithNested).SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
                    where method.ReturnType == typeof(string)
                    from arguments in Arguments(method.GetParameters())
                    select $"{method.Name}: {method.Invoke(null, arguments)}";
        // These two helpers aren't reached through groups, so they are called here for each role
        // and each unlockable feature.
        var names = Enum.GetValues<CharacterRole>().Select(InfoTooltips.PluralizeRole).Concat(Enum.GetValues<UnlockItemType>().Select(feature => feature.PrettyName()));

        // Enumerating here invokes the accessors. Unfinished finds "{[" and words joined like
        // "General.Rewards". It would also reject a sentence without a space after its full stop,
        // such as "Done.Next".
        Assert.All(texts.Concat(names), text => Assert.DoesNotMatch(Unfinished(), text));
        // Has to follow the enumeration above, since before it no accessor has run and the list
        // would be empty in any case.
        Assert.Empty(reports.Messages);
    }

    [Theory, MemberData(nameof(Languages))]
    public void Every_item_has_a_name_and_says_what_it_is_for(GameLanguages language)
    {
        using var spoken = Texts.Replace(language);
        Assert.All(RealContent.Tables.Table<ConsumableItems>().consumableItems, item =>
        {
            // The copy carries "?" as its name in the table. Getting "?" back would mean that the
            // name came from the table and not from the texts. The item in the table stays
            // unchanged, because "with" makes a copy.
            Assert.NotEqual("?", (item with { itemName = "?" }).LocalizedName);
            Assert.NotEqual("", item.LocalizedDescription);
            Assert.DoesNotMatch(Unfinished(), $"{item.LocalizedName} {item.LocalizedDescription}");
        });
    }

    /// <summary>
    /// Gives the type itself first and then, recursively, its public nested types at any depth.
    /// </summary>
    static IEnumerable<Type> WithNested(Type group) => group.GetNestedTypes().SelectMany(WithNested).Prepend(group);

    /// <summary>
    /// Builds all combinations of the samples, one array per call: a string and a bool give ["Ida",
    /// true] and ["Ida", false]. The end of the recursion is one empty array, not an empty list.
    /// Otherwise each product would be empty and no method would be called.
    /// </summary>
    static IEnumerable<object?[]> Arguments(ParameterInfo[] parameters) => parameters is [var first, .. var rest]
        ? from value in Samples(first) from others in Arguments(rest) select (object?[])[value, .. others]
        : [[]];

    /// <summary>
    /// The first arm that fits wins, so the special cases must stay above the general ones:
    /// "setName" before strings, and SummonCurrency without SEASONAL before the arm that takes all
    /// members of an enumeration. The last arm converts 2 to the parameter's type, which suits
    /// numbers. A type that Convert can't produce, such as a nullable number, throws and needs its
    /// own arm.
    /// </summary>
    static object?[] Samples(ParameterInfo parameter) => parameter.ParameterType switch
    {
        _ when parameter.Name == "setName" && parameter.Position > 0 => [null],
        var type when type == typeof(string) => ["Ida"],
        var type when type == typeof(bool) => [true, false],
        var type when type == typeof(SideQuestType) => [SideQuestType.Tournament, SideQuestType.Event],
        var type when type == typeof(ModifierType) => [ModifierType.ModifyAttack],
        var type when type == typeof(SummonCurrency) => [.. Enum.GetValues<SummonCurrency>().Except([SummonCurrency.SEASONAL]).Cast<object>()],
        var type when type == typeof((ObjectRarity?, ObjectRarity?)) => [((ObjectRarity?)ObjectRarity.Epic, (ObjectRarity?)null), ((ObjectRarity?)ObjectRarity.Epic, (ObjectRarity?)ObjectRarity.Rare)],
        var type when type == typeof(ICharacter) => [new CharacterFactory(CharacterDependencies.None).CreateCharacter(new(RealContent.IdOf("aldric"), 1, 1, 0), null)],
        var type when type == typeof(ChanceReward) => [new ChanceReward(new() { displayName = "General.Rewards" }, null!, null!)],
        var type when type == typeof(IEnumerable<ArtifactSetData>) => [Array.Empty<ArtifactSetData>()],
        { IsEnum: true } type => [.. Enum.GetValues(type).Cast<object>()],
        var type => [Convert.ChangeType(2, type)],
    };

    /// <summary>
    /// Removes the style around the hero's name to keep the expected texts short. The maximum is
    /// fixed at 4, so a multiplier of 4 is already at the limit, while 2 leaves room for the
    /// sentence about growing "up to 4x".
    /// </summary>
    static string Boosted(int multiplier, bool isDragon, bool goesOn) => BoostedSummon
        .BoostedHeroTooltipDesc("Ida", ObjectRarity.Legendary, multiplier, maximumMultiplier: 4, goesOn, isDragon).Replace("<style=Legendary>Ida</style>", "Ida");

    /// <summary>
    /// Keeps only the last word of the description, which is the signed percentage, so .53 gives
    /// "+53%" whatever the words before it say.
    /// </summary>
    static string Healing(float value) => CharacterAbilityUpgrades.GetUpgradeDescription(new(UpgradeComponentId.AtomicActionChangeHealth, 0, value)).Split(' ')[^1];

    /// Matches a placeholder, or a key instead of its text.
    [GeneratedRegex(@"\{\[|\b[A-Z][a-z]\w+\.[A-Z]\w+")]
    private static partial Regex Unfinished();
}
