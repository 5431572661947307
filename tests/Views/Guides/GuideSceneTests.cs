/*
 * Supplies the samples of the guide screen: guides of campaign bosses, of a dungeon's master, one
 * composed here, and the way in from a hero's card. Most are opened by a ShowGuideSignal passed as
 * the scene's data; SceneTests runs them.
 */
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.Guides;
using Game.Heroes.Card;
using Infrastructure.Content;
using Infrastructure.Localization;
using Tests.Heroes;
using Tests.Screens;

namespace Tests.Guides;

public sealed class GuideSceneTests : SceneTests
{
    /// <summary>
    /// Samples with a boss wait for him through Meet. The composed guide has no such step, and the
    /// card sample ends by tapping the button that leads to the guide.
    /// </summary>
    public override IEnumerable<Sample> Samples =>
    [
        .. RealGuides.Select(name => new Sample(GuideScreenScene.Name, game => new ShowGuideSignal(game.Kingdom.Get<Rows<BossGuide>>()[name].StageGuide.GuideData, "Test")) { Name = $"Guide-{name}", Then = Meet }),
        new(GuideScreenScene.Name, game => new ShowGuideSignal(OfMaster(game), "Test")) { Name = "Guide-Dungeon", Then = Meet },
        new(GuideScreenScene.Name, _ => new ShowGuideSignal(Mixed, "Test")) { Name = "Guide-Adviser" },
        new(HeroCardScene.Name)
        {
            Name = "Guide-OnHisCard",
            Opening = game => game.OpenCard(game.Kingdom.Get<ICharacterFactory>().CreateCharacterForPreview(RealContent.IdOf("ossuary"), isDragon: false), CardViewMode.PreBattlePreview),
            Then = game => game.Tap("HeroCard.BossGuide".Translate()),
        },
    ];

    /// <summary>
    /// The avatar arrives later than the screen. Without this wait the sample could be finished
    /// with an empty pedestal.
    /// </summary>
    static void Meet(PlayedGame game) => game.Until(() => game.Shown<GuideScreenView>()!.pedestal.characterAvatar.Avatar is not null, "the boss").Settled();

    /// <summary>
    /// Each name is both the key in the table of boss guides and the end of the sample's name, so a
    /// new entry must exist in that table.
    /// </summary>
    static string[] RealGuides => ["Keelcracker", "Ulgar"];

    /// <summary>
    /// Takes the first dungeon, whichever it is, and needs it to have a guide for Normal.
    /// </summary>
    static GuideDataObject OfMaster(PlayedGame game) => game.Kingdom.Get<IRovuvodeDefinitionProvider>().GetAll()[0].PerDifficultyGuide[SagaDifficulty.Normal]!.GuideData;

    /// A guide with all topics that other features can add.
    static GuideDataObject Mixed => new()
    {
        guideTitle = "Guide.Grow",
        topics =
        [
            new() { type = GuideTopicType.Textual, rawTopicDescription = "<b>Fire</b> helps.", isAlwaysExpanded = true },
            new() { type = GuideTopicType.Factions, name = "General.Faction", metadata = CharacterFaction.Amazons },
            new() { type = GuideTopicType.Dragons, name = "Guide.Heroes", characterIds = [.. new[] { 734, 735, 18, 736 }.Select(CharacterIdWrapper.Create)] },
            new() { type = GuideTopicType.Actions, name = "Guide.Grow", actions = Enum.GetValues<GuideActionType>() },
        ],
    };
}
