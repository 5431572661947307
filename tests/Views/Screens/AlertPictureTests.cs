/*
 * Opens each variant of the alert in a started game, once per language with its own aspect ratio,
 * and puts them all on one picture sheet. The variants are stored as factories, which the test
 * runs one at a time: it lets the dialog run for a moment, takes its picture, checks its active
 * buttons and labels, and closes it before the next one opens. Errors that the host has gathered
 * on the way fail the test at the end.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Items;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Tests.Analytics;
using Xunit;
using static Game.Players.Energy.IPlayerEnergyManager;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Tests.Screens;

/// Saves pictures of all variants of the alert.
public class AlertPictureTests
{
    /// <summary>
    /// Factories and not finished dialogs, because Translate and the loading must wait until the
    /// test has put the language in place and started a game.
    /// </summary>
    static readonly Func<CharacterAlertDialog>[] forms =
    [
        () => LoadDialog("Empire.Construction.SkipBuild.DiamondConfirmation.Body".Translate(("structureName", "Empire.WoodMillInstance.NameLocKey".Translate())),
            "Empire.Construction.SkipBuild.DiamondConfirmation.Title".Translate(), "General.Yes".Translate(), "Cancel", DialogSentiment.Positive, Work(),
            checkboxData: new("General.ConfirmationDialog.DontShowToday".Translate(), InitialValue: false, _ => { }),
            okStringRight: "45", acceptButtonIconSprite: "diamond"),
        () => LoadCloseGameDialog(new HeardAnalytics()),
        () => LoadDiamondsNeededDialog(1450),
        () => LoadDiamondsSpendDialog(120, "General.SupportSaveDetected".Translate(), null, itemOffer: new(new(PurchaseableItemTypes.EnergyRefill, 801, 2), () => { })),
        () => LoadRefillEnergyDialog(EnergyType.PVE, 60),
        () => LoadBuyEnergyWithDiamondsDialog(0, 60, EnergyType.PVE, 1, 5, () => { }),
        () => LoadLoadingDialog("General.Attention".Translate(), "Loading.OfflineStart.Body".Translate()),
        () => LoadDialog(string.Join(' ', Enumerable.Repeat("General.ConnectionFailedMessage".Translate(), 8)), "General.Warning".Translate(),
            "General.Remove".Translate(), "Cancel", DialogSentiment.Negative, okStringTop: "12:40", isQuestMode: true),
        LoadChatRulesDialog,
        LoadForceResetDialog,
    ];

    [Theory]
    [InlineData(GameLanguages.English, .45f)]
    [InlineData(GameLanguages.German, .75f)]
    [InlineData(GameLanguages.Russian, .56f)]
    [InlineData(GameLanguages.Japanese, .56f)]
    [InlineData(GameLanguages.SimplifiedChinese, .56f)]
    public void Its_words_fit_and_its_buttons_stay_on_the_stage(GameLanguages language, float aspect)
    {
        // Comes before the game starts and is disposed after it, so the game lives wholly within
        // the replaced texts.
        using var stretch = Texts.Replace(language);
        using var started = new StartedGame(aspect);
        var (game, stage) = (started.Game, started.Game.Host.Stage);
        game.PlayerAtHome();
        using var sheet = new SceneSheet(stage, forms.Length, $"Alerts-{language}");
        foreach (var load in forms)
        {
            var dialog = load();
            // Gives the dialog .3 seconds to open and lay itself out before it is drawn and
            // measured.
            game.Host.Run(seconds: .3);
            sheet.Add();
            Assert.All(dialog.Object.GetAll<ActionButton>(includeInactive: false), button => Assert.True(SceneSheet.IsOnStage(button, stage), button.GetPath()));
            Assert.DoesNotContain(dialog.Object.GetAll<Label>(includeInactive: false), SceneSheet.Overflows);
            // Without this, the next dialog would open while this one is still there.
            dialog.Close();
        }
        Assert.Empty(game.Host.Errors);
    }

    /// <summary>
    /// A sample of running work for the first form: an icon on the left and a time bar filled to 58
    /// percent on the right.
    /// </summary>
    static SceneObject Work()
    {
        var work = new SceneObject("Work").Center(539, 64);
        work.Icon("hammer", 64).Left(64, 64, x: 20);
        work.ProgressBar(BarColor.Time, part: .58f, "12:40", textSize: 24).Right(418, 35, x: -20);
        return work;
    }
}
