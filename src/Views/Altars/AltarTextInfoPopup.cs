/*
 * Fills one dialog with the help text of the altar that the player came from, and lets him turn to
 * the other altars' pages. Heroes and dragons have separate tab bars in the same place, of which
 * one is hidden. LoadState picks the bar, title and page from the State given on opening; after
 * that, a tab change looks up the page by the tab's index and passes its key to ShowPage.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;

namespace Game.Altars;

/// Explains each altar on its own page: what it needs and what it does.
public sealed class AltarTextInfoPopup : ModalPopup, IUIControllerViewVoidPayload
{
    public const string SceneName = "AltarTextInfoScene";

    /// <summary>
    /// Must keep the order of the tabs in Build, since a tab's index selects the page. LoadState
    /// also uses the numeric value of AltarType as this index.
    /// </summary>
    static readonly string[] heroPages = ["Altars.Info.LevelUp", "Altars.Info.RankUp", "Altars.Info.Ascension", "Altars.Info.Skills"];
    static readonly string[] dragonPages = ["Altars.Info.LevelUpDragon", "Altars.Info.RankUpDragon", "Altars.Info.SkillsDragon"];

    public sealed record State(AltarType SelectedTab, bool IsDragonAltar);

    public required ArchedLabel title { get; init; }
    public required Tabs heroTabs { get; init; }
    public required Tabs dragonTabs { get; init; }
    public required Label contentText { get; init; }

    [SceneBuilder(SceneName)]
    public static AltarTextInfoPopup Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("Altars.MainTitle", width: 660, height: 660, out var title);
        var popup = root.Add(new AltarTextInfoPopup
        {
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            title = title,
            heroTabs = dialog.PanelTabs("General.Level", "General.Rank", "Altars.Ascension", "HeroCard.Abilities").Top(590, 68, y: 78),
            dragonTabs = dialog.PanelTabs("General.Level", "General.Rank", "HeroCard.Abilities").Top(590, 68, y: 78).Hidden(),
            contentText = dialog.SunkField().Top(590, 456, y: 162).Text(heroPages[0], TextStyles.Body(29)).Wrapped().AutoSize(20).Fill(sides: 26, ends: 16),
        });
        foreach (var name in popup.heroTabs.Object.GetAll<Label>(includeInactive: true)) name.AutoSize(16);
        return popup;
    }

    public override void LoadState(object state)
    {
        // The pattern also rejects null, which leaves the popup as Build made it, on the first
        // page for heroes.
        if (state.AssertIs<State>() is not var (altar, isDragon)) return;
        var (tabs, pages) = isDragon ? (dragonTabs, dragonPages) : (heroTabs, heroPages);
        heroTabs.Object.SetActive(!dragonTabs.Object.SetActiveState(isDragon));
        title.Text = (isDragon ? "Altars.Info.UpgradeDragon" : "Altars.MainTitle").Translate();
        // Dragons have one page less, and skills come last in both lists. An altar value of 3
        // becomes 2 for dragons, which is their skills page, instead of running past the array.
        tabs.Chosen = Math.Min((int)altar, pages.Length - 1);
        // Called directly so that the text doesn't depend on whether setting Chosen raises
        // Changed.
        ShowPage(pages[tabs.Chosen]);
    }

    protected override void OnCreate()
    {
        heroTabs.Changed += page => ShowPage(heroPages[page]);
        dragonTabs.Changed += page => ShowPage(dragonPages[page]);
    }

    /// Shows the explanation of an altar, with blank lines between its sentences. `key` is its localization key.
    void ShowPage(string key) => contentText.Text = key.Translate().Replace("\n", "\n\n", StringComparison.Ordinal);
}
