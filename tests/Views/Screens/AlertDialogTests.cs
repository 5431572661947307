/*
 * Tests the alert dialogs of the game at home: their fading, their ways out, their prices and how
 * they share the screen stack. Watch is the centre of most tests: it notes accept, reject and
 * dismiss in one list as they are raised and lets the dialog open, and the test then compares the
 * list as one text, so the order counts too. Purchases put their own words into the same list. In
 * the price tests the player's holdings are compared as well, because the dialog itself takes no
 * payment.
 */
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Players;
using Game.Rewards.Items;
using Game.Screens.Dialogs;
using Game.Shop;
using Game.Spare;
using Infrastructure.Device;
using SkiaSharp;
using Xunit;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Tests.Screens;

public class AlertDialogTests
{
    readonly PlayedGame game = new();
    /// <summary>
    /// Grows through a whole test, so a text is only comparable if the words of each watched dialog
    /// are expected in it.
    /// </summary>
    readonly List<string> told = [];
    readonly IPlayer player;

    public AlertDialogTests() => player = game.PlayerAtHome();

    [Fact]
    public void The_veil_fades_in_and_a_closed_dialog_is_still_seen_to_fade_while_time_stands_still()
    {
        game.Host.Scene.Loop.TimeScale = 0;
        // A white layer for the veil to darken. The darker the veil, the lower the red value of a
        // pixel, and 255 means that nothing covers it.
        game.Host.Scene.Root.Paint("Day", (canvas, _) => canvas.DrawColor(SKColors.White)).Fill().OnCanvas(SortingLayer.UI, order: 400);
        game.Host.Run(seconds: 1);                                // the loading screen disappears
        var dialog = LoadOkDialog("Done");
        var (coming, open) = (After(.05), After(.5));
        // Shortly after the start the veil must be clearly lighter than when open, but already
        // darker than white.
        Assert.InRange(coming.Veil, open.Veil + 20, 235);

        dialog.Close();
        // The stack lets go of the dialog at once, though its picture is still fading.
        Assert.True(game.Stack.IsEmpty);
        var going = After(.05);
        Assert.InRange(going.Veil, open.Veil + 20, 235);
        Assert.InRange(going.Button, open.Button, 160);
        Assert.Equal((255, 255), After(.15));

        dialog = LoadOkDialog("Done");
        Assert.Equal(open, After(.5));
        // While a screen is announced, the closed dialog stays fully drawn, so nothing bare shows
        // in between. Leaving the block ends the wait, and the fade begins.
        using (game.Stack.AnnounceScreen())
        {
            dialog.Close();
            Assert.Equal(open, After(.3));                        // waits for the announced screen
        }
        Assert.Equal((255, 255), After(.2));

        (int Veil, int Button) After(double seconds)
        {
            game.Host.Run(seconds);
            using var picture = game.Host.Picture(pixelsPerUnit: .25f);
            // At a quarter pixel per unit, pixel (45, 232) lies at 180, 928 in the scene, on the
            // button. The corner pixel sees the veil alone.
            return (picture.GetPixel(2, 2).Red, picture.GetPixel(45, 232).Red);
        }
    }

    [Theory]
    [InlineData("question", "accept", "accept dismiss")]
    [InlineData("question", "reject", "reject dismiss")]
    [InlineData("question", "close", "reject dismiss")]
    [InlineData("question", "beside", "reject dismiss")]
    [InlineData("question", "back", "reject dismiss")]
    [InlineData("question", "enter", "accept dismiss")]
    [InlineData("danger", "enter", "stays")]
    [InlineData("grave", "enter", "stays")]
    [InlineData("question", "inside", "stays")]
    [InlineData("cancellable", "beside", "cancel dismiss")]
    [InlineData("cancellable", "reject", "reject dismiss")]
    [InlineData("cancellable", "back", "cancel dismiss")]
    [InlineData("message", "beside", "accept dismiss")]
    [InlineData("message", "back", "accept dismiss")]
    [InlineData("message", "enter", "accept dismiss")]
    [InlineData("remark", "beside", "dismiss")]
    [InlineData("gold", "beside", "reject dismiss")]
    [InlineData("gold", "enter", "stays")]
    [InlineData("error", "beside", "stays")]
    [InlineData("error", "back", "accept dismiss")]
    [InlineData("error", "accept", "accept dismiss")]
    [InlineData("loading", "accept", "stays")]
    [InlineData("reset", "back", "stays")]
    [InlineData("reset", "accept", "accept stays quits")]
    public void Every_way_out_has_its_answer_also_while_time_stands_still(string kind, string touch, string expected)
    {
        // Dialogs must answer while the scene's time is stopped.
        game.Host.Scene.Loop.TimeScale = 0;
        var dialog = Watch(kind switch
        {
            "message" or "remark" => LoadOkDialog("Done"),
            "error" => LoadSomethingWentWrongDialog(),
            "loading" => LoadLoadingDialog("Wait", "Soon"),
            "reset" => LoadForceResetDialog(),
            "gold" => GoldDialog(50, adPlacement: "ad"),
            "danger" => LoadDialog("Retreat?", cancelStringLeft: "Cancel", sentiment: DialogSentiment.Negative),
            "grave" => LoadDialog("Offer all?", cancelStringLeft: "Cancel").RequireClick(),
            _ => LoadDialog("Retreat?", "Battle", cancelStringLeft: "Cancel"),
        });
        // Turns a lone OK dialog from a message into a remark: a click beside it then dismisses
        // without accepting.
        dialog.allowDismissWithOnlyOkButton = kind == "remark";
        // With a cancel handler, the click beside and the back key cancel instead of rejecting.
        // The reject button keeps its meaning.
        if (kind == "cancellable") dialog.onCancel += () => told.Add("cancel");
        if (touch == "back") game.Back();
        else if (touch == "enter") game.Press(Key.Enter);
        else if (touch == "beside") game.Click(360, 1500);
        else game.Click(touch switch { "accept" => dialog.AcceptButton, "reject" => dialog.RejectButton, "close" => dialog.closeButton!, _ => dialog.DialogText });
        // Written after the answers, so "accept stays quits" means that the reset dialog accepts,
        // remains open and ends the game.
        if (dialog.IsAlive) told.Add("stays");
        if (game.Host.Services.Get<Application>().IsQuitting) told.Add("quits");
        Assert.Equal(expected, string.Join(' ', told));
        Assert.Empty(game.Host.Errors);
    }

    [Theory]
    [InlineData(45, "buy accept dismiss")]
    [InlineData(44, "")]
    public void Diamonds_are_a_yes_only_where_there_are_enough_and_the_dialog_takes_none(int owned, string expected)
    {
        // Adds the difference, which may be negative, so the player has exactly the wanted number.
        player.AddDiamonds(owned - (int)player.diamonds);
        game.Click(Watch(LoadDiamondsSpendDialog(45, "Finish?", Buy)).DiamondsButton);
        // The number owned stays the same even when buy was told: paying is left to the callback.
        Assert.Equal((expected, owned), (string.Join(' ', told), player.diamonds));
        // With enough diamonds there is no second dialog to look at.
        if (expected != "") return;

        var needed = game.Shown<CharacterAlertDialog>()!;
        // 45 asked and 44 owned leave 1 missing, and the dialog for that has taken the place of
        // the first.
        Assert.Equal("You are 1 diamond short.", needed.DialogText.Text);
        game.Host.Run(seconds: .3);
        Assert.Equal("Get now", needed.AcceptButton.Text);
    }

    [Theory]
    [InlineData(2, "use accept dismiss")]
    [InlineData(1, "")]
    public void Items_pay_instead_but_not_those_that_are_missing(int owned, string expected)
    {
        const int item = 801;
        // The offer asks for 2 items, so 2 are just enough and 1 is one too few.
        player.GetInventoryReference(item, PurchaseableItemTypes.EnergyRefill).itemAmount = owned;
        var offer = new ItemOffer(new(PurchaseableItemTypes.EnergyRefill, item, 2), () => told.Add("use"));
        game.Click(Watch(LoadDiamondsSpendDialog(45, "Finish?", Buy, itemOffer: offer)).ItemButton);
        // As with diamonds, the items are still there afterwards, because using them up is the
        // callback's part.
        Assert.Equal((expected, owned), (string.Join(' ', told), player.itemAmount(PurchaseableItemTypes.EnergyRefill, item)));
    }

    [Theory]
    [InlineData(0, "buy accept dismiss")]
    [InlineData(1, "")]
    public void Gold_buys_or_is_missed(int missing, string expected)
    {
        var owned = player.gold;
        // The price follows what the player has, so 0 missing means a price of exactly all his
        // gold, which must still do.
        game.Click(Watch(GoldDialog((int)owned + missing)).GoldButton);
        Assert.Equal((expected, owned), (string.Join(' ', told), player.gold));
    }

    [Fact]
    public void A_falling_price_is_shown_and_at_last_costs_nothing()
    {
        // Makes sure that the later price of 7 can be paid, while 1,200 can't.
        player.AddDiamonds(10);
        var (cost, owned) = (1200, player.diamonds);
        // The dialog gets a function and not a number, so changes to the local cost reach it while
        // it is open.
        var dialog = Watch(LoadUpdatableDiamondsSpendDialog(() => cost, "Finish?", Buy));
        var price = dialog.DiamondsButton.PriceLabel;
        Assert.Equal(("1,200", TextStyles.UnaffordableColor), (price.Text, price.Style.Color));
        cost = 7;
        game.Host.Run(seconds: .1);
        Assert.Equal(("7", SKColors.White), (price.Text, price.Style.Color));
        cost = 0;
        game.Host.Run(seconds: .1);
        // At a price of 0 the dialog accepts without a click and closes, and no diamonds are gone.
        Assert.Equal(("buy accept dismiss", owned, false), (string.Join(' ', told), player.diamonds, dialog.IsAlive));
    }

    [Fact]
    public void An_empty_party_is_filled_from_the_reserves_only_when_the_player_says_so()
    {
        var characters = game.Host.Services.Get<Game.Characters.ICharacterFactory>();
        // Works on a copy, since moving a hero to the reserves changes the party that is being
        // walked through.
        foreach (var hero in player.Party.ToArray()) player.AddCharacterToReserves(hero);
        // Seven more heroes, so there are more than the five that a party takes.
        for (var i = 0; i < 7; i++) player.AddCharacterToPlayer(characters.CreateWithBaseInitials(66, player), forceToReserves: true);
        Watch(LoadEmptyPartyDialog(player));
        game.Back();
        // Going back is no consent to the filling and leaves the party empty.
        Assert.Empty(player.Party);
        game.Click(Watch(LoadEmptyPartyDialog(player)).RejectButton);
        // Filling sits on the reject button here, and takes the first five in the order of
        // AllCharacters.
        Assert.Equal(player.AllCharacters.Take(5), player.Party);
    }

    [Fact]
    public void At_home_the_key_that_leads_back_asks_before_the_game_ends()
    {
        var application = game.Host.Services.Get<Application>();
        game.Back();
        game.Back();
        // The first press opened the question and the second closed it again, without ending the
        // game.
        Assert.True(game.Stack.IsEmpty && !application.IsQuitting);
        game.Back();
        game.Click(game.Shown<CharacterAlertDialog>()!.AcceptButton);
        Assert.True(application.IsQuitting);
    }

    [Fact]
    public void A_dialog_that_the_stack_refuses_is_gone()
    {
        // Once the open dialog is system modal, the stack takes no other above it.
        LoadOkDialog("First").IsSystemModal = true;
        // The refused dialog must be destroyed, not just hidden, or it would linger without a way
        // to close it.
        Assert.False(Watch(LoadOkDialog("Second")).IsAlive);
    }

    [Fact]
    public void A_quick_alert_goes_by_itself()
    {
        var alert = QuickAlertDialog.LoadQuickLevelUp(game.Host.Scene.Root, SKColors.Gold);
        game.Host.Run(seconds: 1.4);
        Assert.True(alert.IsOn);
        game.Host.Run(seconds: .2);
        // Gone between 1.4 and 1.6 seconds, without a touch.
        Assert.False(alert.IsAlive);
        Assert.Empty(game.Host.Errors);
    }

    void Buy() => told.Add("buy");

    CharacterAlertDialog GoldDialog(int price, string? adPlacement = null)
    {
        // The currency has to be set up before Show, which puts the finished dialog on the stack.
        var dialog = CreateNewAlert();
        dialog.InitCurrencyNeeded(PurchaseCurrency.Gold, price, "Buy?", Buy, adPlacement: adPlacement);
        dialog.Show();
        return dialog;
    }

    CharacterAlertDialog Watch(CharacterAlertDialog dialog)
    {
        // The handlers are added before any time passes, so an answer given while the dialog opens
        // is noted too.
        dialog.onAccept += () => told.Add("accept");
        dialog.onReject += () => told.Add("reject");
        dialog.onDismiss += () => told.Add("dismiss");
        // Lets the dialog finish opening, so that the clicks that follow reach its buttons.
        game.Host.Run(seconds: .3);
        return dialog;
    }
}
