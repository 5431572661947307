/*
 * Feeds a scroll list of artifact sets whose rows differ in height. OnScreenStart sorts the sets,
 * measures each one on a sample row and stores set and height as a pair, then refreshes the list.
 * The SmartScroll reads that list back by index, through the provider methods, for the count, the
 * heights and the content. Set and height therefore have to stay in the same entry.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Widgets.Lists;
using Infrastructure.Wiring;

namespace Game.Artifacts.Dressing;

/// Lists all artifact sets, the most common ones first.
public sealed class ArtifactSetsDialogView : PresentableScreen, IUIControllerViewVoidPayload, ISmartScrollDataProvider
{
    public const string SceneName = "ArtifactSetsDialogScene";
    const int PoolSize = 10;

    [Inject] readonly IArtifactDataProvider artifacts = null!;
    readonly List<(ArtifactSetData Set, float Height)> artifactSetsToDisplay = [];

    public required SmartScroll smartScroll { get; init; }
    public override bool IsFullScreen => false;

    int ISmartScrollDataProvider.ItemCount => artifactSetsToDisplay.Count;

    [SceneBuilder(SceneName)]
    public static ArtifactSetsDialogView Build(SceneObject root)
    {
        root.BlurBehind();
        var dialog = root.Frame().BlockTouches().FullHeight(680, top: 150, bottom: 60);
        dialog.Ribbon("HeroCard.Artifacts.Filter.AllSets", textSize: 42).Top(578, 115, y: -48);
        return root.Add(new ArtifactSetsDialogView
        {
            closeButton = dialog.CloseButton(),
            smartScroll = dialog.SunkField().FullHeight(632, top: 74, bottom: 26)
                .SmartScroll(spacing: 14, new TemplateInstantiator<Component>(ArtifactSetsScrollItemView.Build)).Fill(inset: 8),
        });
    }

    int ISmartScrollDataProvider.PoolSizeForTemplateIndex(int templateIndex) => PoolSize;
    float ISmartScrollDataProvider.GetHeight(int index) => artifactSetsToDisplay[index].Height;
    /// <summary>
    /// The view found here is the one that ArtifactSetsScrollItemView.Build attached to the item;
    /// the template index plays no part because there is a single template.
    /// </summary>
    void ISmartScrollDataProvider.FillItem(int index, SceneObject item, int templateIndex)
        => item.Get<ArtifactSetsScrollItemView>()!.Show(artifactSetsToDisplay[index].Set);

    protected override void OnCreate()
    {
        smartScroll.TopPadding = 12;
        // The list is still empty at this point, so the first refresh is left to OnScreenStart.
        smartScroll.Init(this, shouldRefresh: false);
    }

    /// Lists all artifact sets, sorted by rarity, then by their name in the current language.
    protected override void OnScreenStart()
    {
        var measure = (ArtifactSetsScrollItemView)smartScroll.itemTemplates[0].Sample;
        artifactSetsToDisplay.Clear();
        // Measuring writes each description into the same sample label, one set after another, so
        // a height has to be stored at once. AddRange runs the whole query here, which means the
        // heights are not measured again while scrolling.
        artifactSetsToDisplay.AddRange(artifacts.AllArtifactSets.OrderBy(set => set.Rarity.RarityIndex()).ThenBy(set => set.Name, StringComparer.CurrentCulture)
            .Select(set => (set, measure.HeightFor(set))));
        smartScroll.Refresh(shouldResetScroll: true);
    }
}
