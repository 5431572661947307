/*
 * Looks up an artifact set by its id and shows its sprite on the artifact colour, using the base
 * class for drawing and clicks. Until Init has found a set, there is no icon and a click opens
 * nothing.
 */
using Game.Artifacts;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Infrastructure.Wiring;

namespace Game.Battles.Board.Items;

/// The icon of an artifact set that a character wears completely.
public sealed class BattleCharacterUIArtifactSetItem : BattleCharacterUIBaseItem
{
    [Inject] readonly IArtifactDataProvider artifactDataProvider = null!;
    [Inject] readonly ArtifactTooltips artifactTooltips = null!;
    ArtifactSetData? artifactSetData;

    protected override string? IconName => artifactSetData?.Sprite;
    protected override string BackgroundColor => ColorsLibraryConsts.Battle.ARTIFACT;

    public void Init(int setId)
    {
        // The data must be stored before the refresh, which reads the icon's name from it.
        artifactSetData = artifactDataProvider.GetSetData(setId);
        RefreshDisplay();
    }

    protected override InfoTooltipProperties? CreateTooltip() => artifactSetData is null ? null : artifactTooltips.ForSet(artifactSetData);
}
