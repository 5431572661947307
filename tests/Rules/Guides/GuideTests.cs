/*
 * Goes through the guides of all campaign stages and dungeon difficulties in the real content, and
 * checks that each one leads to its hero and the hero back to a guide.
 */
using Game.Dungeons;
using Game.Guides;
using Tests.Players;
using Xunit;

namespace Tests.Guides;

public sealed class GuideTests
{
    /// The id of Abbot Ossuary himself is 4101.
    const int StrongerOssuary = 141010;

    [Fact]
    public void Whoever_a_stage_has_a_guide_to_shows_one_on_his_card_also_as_a_stronger_copy()
    {
        using var home = GrownPlayer.AtHome(1);
        var guides = home.Get<ICharacterGuidesDataProvider>();
        // Stages and difficulties without a guide give null, which OfType drops.
        StageGuideDataObject[] ofStages =
        [
            .. RealContent.Tables.Campaign.Stages.Values.Select(stage => stage.StageGuide).OfType<StageGuideDataObject>(),
            .. home.Get<IRovuvodeDefinitionProvider>().GetAll().SelectMany(dungeon => dungeon.PerDifficultyGuide).Select(guide => guide.Value).OfType<StageGuideDataObject>(),
        ];

        Assert.All(ofStages, guide => Assert.Equal(guide.LinkedCharacterId, guides.GetCharacterOf(guide.GuideData)));
        Assert.All(ofStages, guide => Assert.NotNull(guides.GetForCharacterBaseId(guide.LinkedCharacterId, shouldHandleInflatedCharacter: true)));
        // A stronger copy has an id of its own, so it finds the guide only when the lookup is told
        // to handle such copies.
        Assert.Equal("Guide.Ossuary.Title", guides.GetForCharacterBaseId(StrongerOssuary, shouldHandleInflatedCharacter: true)?.guideTitle);
        Assert.Null(guides.GetForCharacterBaseId(StrongerOssuary, shouldHandleInflatedCharacter: false));
        // Assert.All also passes on an empty list; this count proves that guides were found.
        Assert.Equal(12, ofStages.Count(guide => guide.GuideData.guideTitle.StartsWith("Guide.")));
    }
}
