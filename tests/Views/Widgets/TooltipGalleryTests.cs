/*
 * Draws tooltip cards next to small icons that act as their owners, and saves the result as
 * pictures to look at. For each pictured language it shows an ability, a status found by its link
 * id and an aura, with payloads from the game's own providers. In English it then clears the page
 * and draws a second picture with the class diagram and a card filled in by hand. The last step
 * checks that the host has met no errors.
 */
using Engine;
using Engine.Building;
using Engine.Content;
using Game.Battles.Actions;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData;
using Infrastructure.Localization;
using Tests.Screens;
using Xunit;
using static Game.Screens.Tooltips.InfoTooltipProperties;

namespace Tests.Widgets;

/// Saves pictures of all kinds of tooltips.
public sealed class TooltipGalleryTests : GameWithContent
{
    [Theory, PicturedLanguages]
    public void Cards(GameLanguages language)
    {
        // Disposed when the method ends, so the language holds while the cards are built and
        // drawn.
        using var stretch = Texts.Replace(language);
        var (services, page) = (game.Host.Services, game.Host.Scene.Root.Child("Gallery").Fill());
        page.Paint("Ground", (canvas, _) => canvas.DrawColor(Palette.Plum)).Fill();
        var characters = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
            .Select(data => services.Get<ICharacterFactory>().CreateCharacterForPreview(data.id, rank: 1, level: 1, ascension: 0)).ToArray();
        // Takes the attack with a cooldown that has the most upgrades, as it fills the card with
        // the most text.
        var ability = characters.SelectMany(hero => hero.ContextData.AllCharacterAbilities).Where(ability => ability is { Cooldown: > 0 } && ability.HasActionOfType<BattleAtomicActionAttack>())
            .MaxBy(ability => ability.AbilityFixedData.Upgrades.Count)!;
        var dragon = characters.First(character => character.BaseData.characterAuras.Count > 0);
        var card = services.Get<IAbilitiesTooltipProvider>().GetAbilityTooltipPayload(ability, Owner(200, 20), shouldDisplayTooltipLevels: true);

        Show(card);
        Show(services.Get<IInfoTooltipUtils>().TryParseLinkId("status_Attack Down", card)!.ToPayload(Owner(700, 700), default));
        Show(services.Get<IAurasTooltipProvider>().GetPayloadForAura(dragon.BaseData.characterAuras[^1], dragon, 1, null, Owner(30, 1570), true, true));
        game.SavePicture($"Tooltips-{language}");

        if (language != GameLanguages.English) return;
        // Keeps the first child, the painted ground, and removes the owners and cards of the first
        // picture.
        page.DestroyAllChildern(keepItems: 1);
        Show(services.Get<IInfoTooltipManager>().CreatePayloadForClassDiagram(Owner(500, 70), Sprites.Find("valor")));
        Show(new(Owner(600, 1570), new()
        {
            TopBannerText = "Unlocks at rank 3",
            TopBannerColor = Palette.Red,
            Title = "XP boost",
            TitleImage = Sprites.Find("xp-boost"),
            ListItems = [new(Sprites.Find("attack"), "Attack", "+120")],
            BodyButton = new ButtonProperties("General.Get", () => { }),
            FooterLeftTimer = new TimerProperties("Ends in", () => 7260),
            FooterButton = new ButtonProperties("General.Extend", () => { }),
        }));
        game.SavePicture("Tooltips2");
        Assert.Empty(game.Host.Errors);

        // x and y name the middle of the icon: it is 40 wide, so Owner(200, 20) has its corner at
        // 180, 0.
        SceneObject Owner(float x, float y) => page.Icon("info", 40).TopLeft(40, 40, x - 20, y - 20).Object;
        void Show(InfoTooltipPayload payload) => page.TooltipCard().Show(payload);
    }
}
