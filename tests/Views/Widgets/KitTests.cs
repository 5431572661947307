/*
 * Saves three pictures of the kit's components and checks how buttons and sliders answer to
 * fingers and the mouse wheel. For the pictures, Save makes a page, lets the given Add methods
 * fill it, runs the game briefly, saves and removes the page. The Add methods place everything at
 * fixed coordinates and know nothing of each other, so those that share a page must keep to their
 * own areas. The input tests put one widget in the middle of the stage, at (360, 800), and touch
 * it there or beside it.
 */
using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Rewards;
using Game.StaticData;
using Xunit;

namespace Tests.Widgets;

public class KitTests
{
    readonly HeadlessHost game = new();

    /// Saves pictures of all components, on three pages.
    [Fact]
    public void All_components_in_pictures()
    {
        // The cells look up heroes and rewards by id, so the real tables must be in place before a
        // page is built. They are swapped back at the end of the test.
        using var content = DataLoader.Replace(RealContent.Tables);
        Save("Kit", AddButtons, AddCells, AddAmounts, AddChoices, AddFrames, AddInputs);
        Save("Kit2", AddHeads, AddRows, AddCards, AddSpeech);
        Save("Kit3", AddPlaces);
        // Checked once for all three pages, so an error doesn't tell by itself which page raised
        // it.
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_loading_button_takes_no_clicks()
    {
        var button = game.Scene.Root.ActionButton("Buy", Palette.Green).Center(200, 80);
        var clicks = 0;
        button.Clicked += () => clicks++;
        button.IsLoading = true;
        game.Run(seconds: .1);
        game.Click(360, 800);
        Assert.Equal(0, clicks);
        button.IsLoading = false;
        // No frame is run in between: the button must take clicks as soon as it has stopped
        // loading.
        game.Click(360, 800);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_slider_follows_the_finger()
    {
        var slider = game.Scene.Root.Slider(.5f).Center(200, 50);
        game.Run(seconds: .1);
        game.Touches.Down(360, 800);
        game.Touches.Move(410, 800);
        game.Run(seconds: .1);
        // The slider is 200 wide, so moving the finger by 50 adds a quarter: .5 + 50 / 200 = .75.
        Assert.Equal(.75f, slider.Value, precision: 3);
    }

    [Fact]
    public void The_wheel_moves_a_slider_by_one_wherever_the_mouse_is_on_it()
    {
        // The tuple below is assigned from left to right, so the maximum is already 10 when the
        // value becomes 5.
        var slider = game.Scene.Root.Slider(0).Center(200, 50);
        (slider.IsWhole, slider.Maximum, slider.Value) = (true, 10, 5);
        game.Run(seconds: .1);
        // The knob stands at 360, in the middle, while the mouse is 50 to its right. The turn must
        // still add one step and not jump to the mouse.
        game.Touches.Turn(410, 800, distance: -80);
        game.Run(seconds: .1);
        Assert.Equal(6, slider.Value);
    }

    [Fact]
    public void A_sliders_knob_is_taken_by_the_half_that_stands_out_at_the_end()
    {
        // At value 1 the knob's centre is at 460, the end of the track, so a touch at 475 hits
        // only the half beyond it.
        var slider = game.Scene.Root.Slider(1).Center(200, 50);
        game.Run(seconds: .1);
        game.Touches.Down(475, 800);
        game.Touches.Move(360, 800);
        game.Run(seconds: .1);
        // The value goes by where the finger is, and 360 is the middle. Going by the distance
        // moved, 115 of 200, would give .425.
        Assert.Equal(.5f, slider.Value, precision: 3);
    }

    void Save(string name, params Action<SceneObject>[] parts)
    {
        // Each page is a child of the root that is destroyed after its picture, so that the next
        // one starts on an empty stage.
        var page = game.Scene.Root.Child(name).Fill();
        page.Paint("Ground", (canvas, _) => canvas.DrawColor(Palette.Plum)).Fill();
        foreach (var add in parts) add(page);
        // Gives the components a few frames to settle before the picture is taken.
        game.Run(seconds: .3);
        using var picture = game.Picture(pixelsPerUnit: 1.5f);
        Picture.Save(picture, name);
        page.Destroy();
    }

    static void AddButtons(SceneObject page)
    {
        var colors = new[] { Palette.Yellow, Palette.Green, Palette.Blue, Palette.Purple, Palette.Red, Palette.Slate };
        // Steps of 115 leave gaps of 10 between the buttons. The sixth starts at 595 and ends at
        // 700, so a seventh wouldn't fit a stage 720 wide.
        for (var i = 0; i < colors.Length; i++) page.ActionButton("Word", colors[i], textSize: 25).TopLeft(105, 69, x: 20 + i * 115, y: 20);
        page.ActionButton("Buy", Palette.Blue, textSize: 23, "diamond", "60").TopLeft(164, 59, x: 20, y: 110);
        page.ActionButton("Off", Palette.Yellow, textSize: 25).TopLeft(105, 69, x: 200, y: 105).Interactable = false;
        page.IconButton("home", Palette.Slate).TopLeft(59, 59, x: 320, y: 110).Badge("3");
        page.IconButton("quests", Palette.Blue).TopLeft(59, 59, x: 400, y: 110).GiftBadge();
        page.Medal("trophy", "1d 4h", Palette.Blue).TopLeft(88, 88, x: 500, y: 100);
        page.Bubble("gold", Palette.Cream).TopLeft(79, 91, x: 610, y: 100);
    }

    static void AddCells(SceneObject page)
    {
        PlayerReward[] rewards = [new(RewardType.item, 50, 1073), new(RewardType.item, 12, 943), new(RewardType.item, 3, 986), new(RewardType.gold, 200), new(RewardType.diamond, 250)];
        string[] heroes = ["pip", "snikkit", "ukko", "zizra", "redtide"];
        // One loop fills both rows, so there must be at least as many heroes as rewards. The
        // fourth reward is shown as claimed and the third hero as locked.
        for (var i = 0; i < rewards.Length; i++)
        {
            page.RewardCell(rewards[i]).TopLeft(115, 115, x: 20 + i * 135, y: 215).IsClaimed = i == 3;
            // The last number is divided as an integer, so the five heroes get 0, 0, 1, 1 and 2.
            page.HeroCell(new Character(new CharacterData(RealContent.IdOf(heroes[i]), 1, i + 1, i / 2), CharacterDependencies.None)).TopLeft(115, 131, x: 20 + i * 135, y: 350).IsLocked = i == 2;
        }
        page.Status("regen", isHelp: true, turns: 2).TopLeft(56, 56, x: 20, y: 500);
        page.Status("burn", isHelp: false, turns: 1).TopLeft(56, 56, x: 90, y: 500);
    }

    static void AddAmounts(SceneObject page)
    {
        // The filling and the words are given separately and must be kept in step by hand: 1840 /
        // 2560 is about .72.
        page.ProgressBar(BarColor.Ally, .72f, "1,840 / 2,560").TopLeft(220, 29, x: 170, y: 500);
        page.ProgressBar(BarColor.Enemy, .46f).TopLeft(220, 29, x: 170, y: 540);
        page.ProgressBar(BarColor.Magic, 1, "Full").TopLeft(220, 29, x: 410, y: 500);
        page.ProgressBar(BarColor.Ally, .4f).TopLeft(220, 29, x: 410, y: 540).Second = .34f;
        page.Currency("energy", "24/30").TopLeft(157, 47, x: 40, y: 590);
        page.Stars(2, of: 3, size: 36).TopLeft(120, 40, x: 220, y: 590);
        page.Tag("Legendary", Palette.Rarity(ObjectRarity.Legendary)).Move(x: 60, y: 187);
        page.Tag("Epic", Palette.Rarity(ObjectRarity.Epic)).Move(x: 180, y: 187);
    }

    static void AddChoices(SceneObject page)
    {
        page.Tabs(width: 143, "Chosen", "Other", "More").TopLeft(460, 61, x: 20, y: 660);
        // The switches and the filters come in pairs, one chosen and one not, to be compared side
        // by side.
        page.Switch().TopLeft(100, 53, x: 500, y: 665).IsChosen = true;
        page.Switch().TopLeft(100, 53, x: 610, y: 665);
        page.CheckBox("Ticked").TopLeft(200, 50, x: 20, y: 740).IsChosen = true;
        page.Filter("faith").TopLeft(67, 61, x: 240, y: 735).IsChosen = true;
        page.Filter("force").TopLeft(67, 61, x: 320, y: 735);
        page.MenuButton("Power").TopLeft(150, 61, x: 400, y: 735);
        page.PanelTabs("1", "2", "3").TopLeft(140, 61, x: 560, y: 735).Chosen = 1;
    }

    static void AddFrames(SceneObject page)
    {
        // The size is given twice, to the dialog and to its placing; change both together.
        var dialog = page.Dialog("Dialog", 320, 340).TopLeft(320, 340, x: 30, y: 870);
        dialog.SunkField().Top(250, 80, y: 90);
        dialog.CloseButton();
        // The raw string lets the tags keep their quotes. It has a plain sprite, a coloured one
        // and a style, and it needs Rich below to be read as markup.
        const string prize = """Win <sprite name="diamond"> 45, <sprite name="attack" color=#FFC22E> an <style=Epic>epic</style> sword""";
        var panel = page.DarkPanel().TopLeft(310, 127, x: 390, y: 820);
        panel.Text(prize, TextStyles.Pale(24)).Rich().Wrapped().Fill(inset: 20);
    }

    static void AddHeads(SceneObject page)
    {
        page.BigTitle("Thornvale", 70, arch: 8).Top(400, 100, x: -130, y: 10);
        page.BigTitle("Winter", 50, TitleGradient.Ice).Top(250, 80, x: 200, y: 20);
        page.SectionTitle("Daily deals", width: 330).TopLeft(330, 50, x: 20, y: 115);
        page.Chip("clock", "Best 1:48").Move(x: 100, y: 660);
        page.Change("120", "150", textSize: 27).TopLeft(150, 40, x: 370, y: 185);
        page.Spinner(50).TopLeft(50, 50, x: 560, y: 180);
    }

    static void AddRows(SceneObject page)
    {
        // The height of a row is also given twice, here and in its placing. One row is done and
        // the other taken, each with content of its own.
        page.ListRow(height: 127, RowState.Done).TopLeft(680, 127, x: 20, y: 460).RewardCell(new(RewardType.gold, 900), size: 81).Left(81, 81, x: 16);
        page.ListRow(height: 127, RowState.Taken).TopLeft(680, 127, x: 20, y: 597).Icon("tick", 67).Right(67, 67, x: -44);
    }

    static void AddCards(SceneObject page)
    {
        page.Sticker("Noctis", new() { Who = ["noctis"], Land = "tainted" }, stars: 5).TopLeft(200, 273, x: 245, y: 950);
        page.Scenery("swamp", isShaded: true).TopLeft(240, 120, x: 460, y: 960);
        page.Scenery("volcano", isClosed: true).TopLeft(240, 120, x: 460, y: 1095);
        // The three parts handed out are dropped, since the picture needs only the finished
        // widget.
        page.Stat("health", "Health", "3,120", out _, out _, out _).TopLeft(202, 61, x: 20, y: 1232);
        // The scale shrinks it after the layout: 460 by 200 is seen as 276 by 120.
        page.EmptyState("mail", "No letters yet").TopLeft(460, 200, x: 160, y: 1205).Scale = new(.6f);
        // Two cells of the same size, of which only the first has the ring, show what being chosen
        // adds.
        page.EmptyCell("weapon", size: 90).TopLeft(90, 90, x: 20, y: 1335).ChosenRing();
        page.EmptyCell("gauntlets", size: 90).TopLeft(90, 90, x: 130, y: 1335);
    }

    static void AddInputs(SceneObject page)
    {
        page.WritingField("Write something …").TopLeft(300, 75, x: 20, y: 1245);
        page.Slider(.6f).TopLeft(200, 50, x: 350, y: 1257);
        // Shows only the look of a loading button; that it takes no clicks has a test of its own.
        page.ActionButton("Buy", Palette.Green).TopLeft(110, 69, x: 590, y: 1248).IsLoading = true;
        page.CappedButton("2h 30m", "Upgrade", Palette.Green, textSize: 27).TopLeft(170, 95, x: 20, y: 1345);
        // The split button gets its place and size from the child that it is built on.
        page.Child("Split").TopLeft(260, 75, x: 210, y: 1355).SplitButton("Battle", "×2", Palette.Yellow, textSize: 27, "energy", "6");
        page.Sheet("Chosen", "Other").Sheet.TopLeft(420, 80, x: 20, y: 1510);
    }

    static void AddSpeech(SceneObject page)
    {
        page.Speech("We lost a battle, my lord, not the war.", Side.Left, from: .4f).TopLeft(330, 105, x: 370, y: 1445).NamePlate("Osric", out _);
    }

    static void AddPlaces(SceneObject page)
    {
        // The landscape comes first because it is the background on which the banner and the
        // panels lie.
        page.Landscape("dragon-hall");
        page.Banner("burn", Palette.Red).TopLeft(88, 166, x: 20, y: 115);
        // An open panel and a closed one, with different inner heights, are compared. The first
        // ends at 300 + 240 = 540, which leaves 20 before the second.
        page.PlacePanel("swamp", "The Sinking Fen", "Potions of Faith", "titan", height: 115).TopLeft(672, 240, x: 24, y: 300);
        page.PlacePanel("mine", "Weaver’s Hollow", "Potions of Valor", "spider", height: 170, isClosed: true)
            .TopLeft(672, 240, x: 24, y: 560);
    }
}
