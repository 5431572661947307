/*
 * Shows one artifact set as an item: Construct stores the data provider, and Init uses it to look
 * up the set by id before it refreshes the display, so injection must come first.
 */
using Game.Artifacts;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.Wording.Abilities;
using Infrastructure.Wiring;

namespace Game.Battles.Board.Items;

/// A set of artifacts that a character wears complete.
public sealed class BattleCharacterUIArtifactSetItem : BattleCharacterUIBaseItem
{
    IArtifactDataProvider artifactDataProvider = null!;
    /// <summary>
    /// Null until Init has found a set; icon name and tooltip are null as long as it is.
    /// </summary>
    ArtifactSetData? artifactSetData;

    protected override string? IconName => artifactSetData?.Sprite;
    protected override string BackgroundColor => ColorsLibraryConsts.Battle.ARTIFACT;

    [Inject]
    public void Construct(IArtifactDataProvider artifactDataProvider) => this.artifactDataProvider = artifactDataProvider;

    public void Init(int setId)
    {
        artifactSetData = artifactDataProvider.GetSetData(setId);
        RefreshDisplay();
    }

    protected override InfoTooltipProperties? CreateTooltip() => artifactSetData is { } set
        ? new() { Title = set.LocalizedName, TitleImage = icon.Picture, Description = set.BonusStatus.CreateDescription() }
        : null;
}
