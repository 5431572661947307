/*
 * Fills the battle HUD with statuses, a boss counter and a dragon in five languages, and checks
 * that texts fit their labels. Each view goes through Look, which saves a picture and measures the
 * visible labels, while Explain opens the tooltip of a stat and returns its texts. The battle
 * itself comes from WithDragon, as the usual order brings no dragon.
 */
using Engine.Input;
using Engine.Typography;
using Game.Battles;
using Game.Battles.Hud.Info;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Screens.Tooltips;
using Infrastructure.Localization;
using Tests.Screens;
using Xunit;

namespace Tests.Battles;

/// Pictures of the HUD with many statuses and numbers.
public class HudPictureTests
{
    static readonly string[] heroes = ["seraphine", "aldric", "kaya", "ambrose", "zizra"];

    [Theory]
    [InlineData(GameLanguages.English, .45f)]
    [InlineData(GameLanguages.German, .75f)]
    [InlineData(GameLanguages.Russian, .56f)]
    [InlineData(GameLanguages.Japanese, .45f)]
    [InlineData(GameLanguages.SimplifiedChinese, .45f)]
    public void Every_word_has_room(GameLanguages language, float aspect)
    {
        // Declared before the battle, so the language is in place when the HUD is built and is
        // disposed only after the battle.
        using var stretch = Texts.Replace(language);
        using var shown = new ShownBattle(new StartedGame(aspect), WithDragon);
        var (hud, state) = (shown.Services.Get<BattleScreenVisuals>().battleUI, shown.Battle.BattleState);
        shown.RunUntil(() => hud.battleBottomContainer.IsOn);
        // The flags are set by hand to bring up the boss counter in a stage that is chosen for
        // other reasons.
        hud.ToggleUIElements(isIntro: false, isScripted: false, isAutoBattle: false, isBossBattle: true, canSkipTutorial: false, isPortalBattle: false);
        hud.SetBossDamageCounter(123_456);
        Look("party");

        var hero = state.FriendlyActingCharacters[0];
        // Six statuses with 9 attack each add up to the 54 that the attack tooltip must list
        // below.
        foreach (var icon in (string[])["burn", "haste", "poison", "regen", "rage", "sleep"])
            hero.ContextData.AddStatus(new() { DisplayName = icon, IconRef = icon, Modifiers = [new(ModifierType.ModifyAttack, default, 9)] }, new() { duration = 2 });
        Look("hero", hero);
        // 123,456 is shortened to thousands with one decimal, rounded up from 123.456.
        Assert.Equal("123.5K", hud.bossDamageCounter.label.Text);
        var stats = hud.BattleCharacterInfoPanel.Object.GetAll<CharacterBattleStatsPanel>(includeInactive: false).First();
        // The tooltip may hold more texts, but it must contain the sum of the bonuses and the
        // total shown on the button. The arrow is trimmed because only the button carries it.
        Assert.Superset(new HashSet<string> { "54", stats.Stats[0].Value.Text.TrimStart('▲') }, Explain("attack", stats.Stats[0].Button));
        Assert.Contains(Explain("health", stats.HealthButton), text => text.StartsWith(stats.HealthBar.Label.Text));
        Look("dragon", state.FriendlyDragon);
        Assert.True(hud.battleDragonInfoPanel.IsOn && !hud.BattleCharacterInfoPanel.IsOn);
        Assert.Empty(shown.Game.Host.Errors);

        HashSet<string> Explain(string name, Button stat)
        {
            // The first click opens the tooltip and the second closes it, so the texts have to be
            // collected in between.
            shown.Game.Click(stat);
            shown.Game.SavePicture($"Hud-{language}-{name}");
            var tooltip = shown.Game.Shown<InfoTooltipView>()!;
            HashSet<string> texts = [.. tooltip.Object.GetAll<Label>(includeInactive: false).Select(label => label.Text)];
            shown.Game.Click(stat);
            return texts;
        }

        void Look(string name, ICharacter? character = null)
        {
            // Goes straight to the input listener, so a panel lying over the tile can't catch the
            // click.
            if (character != null) hud.inputListener.ClickTile(shown.Battle.BattleMapManager.GetCharacterPositions(character).Origin);
            shown.Game.SavePicture($"Hud-{language}-{name}");
            // Labels that wrap or have a smallest size are left out, since they can adapt to their
            // room. For the others the preferred width may exceed the actual one by 1 at most,
            // which allows for rounding.
            foreach (var label in hud.Object.GetAll<Label>(includeInactive: false).Where(label => label is { Text: not "", SmallestSize: 0, Wraps: false }))
                Assert.True(label.Preferred.X <= label.Object.Size.X + 1, $"{label.Text} needs {label.Preferred.X}, has {label.Object.Size.X}");
        }
    }

    static BattleInfo WithDragon(StartedGame game)
    {
        // The order serves only to get the stage; the battle is then created anew from the
        // player's party, with a dragon of level 5 in place of the player's own.
        var stage = game.Order("1-5", heroes, level: 20).StageData!;
        return game.Get<IBattleInfoCreator>().CreateBattleInfo(new(stage, SagaDifficulty.Normal)
        {
            battleConfigKey = "test",
            battleTitle = stage.TitleLocalized,
            playerPartySerialIds = game.Player.Party.Select(hero => hero.SerialId),
            playerDragonOverride = game.Get<ICharacterFactory>().CreateCharacter(RealContent.IdOf("ember"), 1, game.Player, 5, 0, shouldCacheStats: false),
        });
    }
}
