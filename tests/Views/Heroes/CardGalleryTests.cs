/*
 * Puts the parts of hero cards that other screens borrow on a page of their own, then checks what
 * can be read and tapped there and saves pictures. Both tests fill the page first and then call
 * Show, which opens the kingdom and its hero list and hangs the page on the top screen. Game and
 * page are instance fields, and xUnit makes a new instance for each test, so the tests share
 * neither.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Altars;
using Game.Art;
using Game.Art.Landscapes;
using Game.Characters;
using Game.Heroes.Training;
using Game.Heroes.Upgrades;
using Game.Kit;
using Game.Ratings;
using Game.Spare;
using Game.StaticData.Icons;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Heroes;

/// Pictures of hero cards with components for other screens.
public sealed class CardGalleryTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly SceneObject page = new SceneObject("Page").Fill().OnCanvas(SortingLayer.UI, order: 900);

    public void Dispose() => started.Dispose();

    [Fact]
    public void Rows_compare_and_buttons_show_only_where_he_can_grow()
    {
        var factory = started.Get<ICharacterFactory>();
        // The second kind is picked for having at least one aura, because the aura row further
        // down reads characterAuras[0].
        var (id, dragonId) = (RealContent.IdOf("seraphine"), RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(kind => kind.characterAuras.Count > 0).id);
        // The pair differs in rank (1 to 2) and level (10 to 11) but not in ascension, so the same
        // buttons can be tried on a hero who may rank up and on one who may ascend.
        var (before, after) = (factory.CreateCharacterForPreview(id, rank: 1, level: 10, ascension: 1), factory.CreateCharacterForPreview(id, rank: 2, level: 11, ascension: 1));
        var (young, upgradedHero) = (factory.CreateCharacterForPreview(dragonId, 1, 1, 0), factory.CreateCharacterForPreview(dragonId, 6, 100, 0));
        var column = page.Frame().Fill().Column(spacing: 16).Top(600, 0, y: 80);
        var (level, stat, aura) = (new CharacterLevelUpgrade(column), new CharacterStatUpgrade(column), new CharacterAuraUpgrade(column));
        var training = CharacterTrainingBarView.Build(column);
        AltarButtonView[] buttons = [new LevelUpButtonView(column), new RankupButtonView(column), new AscendButtonView(column)];
        List<AltarOpenSignal> asked = [];
        // Subscribed before anything is tapped, so that the signal from the Ascend button lands in
        // the list.
        started.Get<IProjectContextSignalBus>().Subscribe<AltarOpenSignal>(asked.Add);
        Show();

        level.UpdateDisplay(CharacterLevelUpgrade.LevelUpgradeType.MaxLevel, before, after);
        stat.UpdateDisplay(before, after, CharacterStatType.Attack, isStatChangePositive: true);
        aura.UpdateDisplay(young, upgradedHero, upgradedHero.BaseData.characterAuras[0]);
        var lesson = started.Game.Kingdom.Create<CharacterTrainingBarViewModel>();
        lesson.TrainingCosts = new(Gold: 1234);
        training.Refresh(lesson);
        foreach (var button in buttons) button.Init(before);
        // The rows already know both heroes but still show the old state: level 10 is there, while
        // the new attack waits for AnimateStats and the price for the Pay state.
        started.Game.See("10").Miss($"{after.Attack}").Miss("1,234").See("Rank up").Miss("Ascend");

        level.SkipAnimationToEnd();
        stat.AnimateStats();
        lesson.TrainingCosts = lesson.TrainingCosts.SetState(TrainingCosts.State.Pay);
        training.Refresh(lesson);
        foreach (var button in buttons) button.Init(after);
        started.Game.See($"{after.Attack}").See("1,234").Tap("Ascend").SavePicture("UpgradeRows");
        // One signal with the later hero shows that the second Init replaced the first: a handler
        // left from it would add a second entry or name the wrong hero.
        Assert.Equal([new(AltarType.Ascend, after)], asked);
        Assert.Empty(started.Game.Host.Errors);
    }

    [Fact]
    public void Every_faction_has_its_land_and_every_area_its_sign()
    {
        page.Frame().Fill();
        // Three lands to a row: index 4 gives x = 4 % 3 * 240 = 240 and y = 4 / 3 * 298 = 298.
        foreach (var (index, faction) in Enum.GetValues<CharacterFaction>().Where(faction => faction.IsHeroesFaction()).Index())
            page.Paint(new LandscapePicture(CharacterFactionIcons.GetBackground(faction))).TopLeft(238, 296, x: index % 3 * 240, y: index / 3 * 298);
        // Seven signs to a row below the lands: index 8 stands at x = 10 + 1 * 100 = 110 and y =
        // 1200 + 98 = 1298.
        foreach (var (index, category) in HeroRatingCategory.All.Index()) page.Icon(category.Icon, 90).TopLeft(x: 10 + index % 7 * 100, y: 1200 + index / 7 * 98);
        Show();
        started.Game.SavePicture("LandsAndAreas");

        // The icon's name is passed as the message, so a failure tells which sign has no drawing.
        Assert.All(HeroRatingCategory.All, category => Assert.True(DrawingLibrary.HasIcon(category.Icon), category.Icon));
        Assert.Empty(started.Game.Host.Errors);
    }

    void Show()
    {
        // The player is read before the kingdom opens, and waiting for "Funnel" makes sure that
        // the hero list is the top screen when the page is added to it.
        started.Game.Do(() => _ = started.Player);
        Sample.OpenKingdom(started.Game);
        started.Game.Tap("Heroes").See("Funnel").Stack.TopScreen!.Object.Add(page);
    }
}
