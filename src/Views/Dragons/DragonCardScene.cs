/*
 * Builds the scene of the dragon card and returns its DragonCardView with the required members
 * filled in. The upper part holds the dragon on its pedestal with name, class and faction, and the
 * sheet below holds the level, abilities, stats, auras and buttons. The buttons for hatching and
 * for the altars share one row and start hidden, since DragonCardView decides for each dragon
 * which of them appear.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Altars;
using Game.Art;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Widgets.Badges;
using Game.Widgets.Pictures;
using Game.Widgets.Sliders;

namespace Game.Dragons;

public static class DragonCardScene
{
    public const string Name = "DragonCardScene";

    const float ArrowShare = .13f;

    /// <summary>
    /// Registers the method under the name by which DragonCardUIController opens the scene.
    /// </summary>
    [SceneBuilder(Name)]
    public static DragonCardView Build(SceneObject root)
    {
        root.BackgroundBelowScene();
        root.CurrencyPanel(right: [TopPanelCurrency.DragonFood, TopPanelCurrency.DragonSkillCurrency, TopPanelCurrency.Gold]);

        var scene = root.Child("Stage");
        scene.DragonHall();
        scene.TopShade();
        // Built before the header, which needs the pedestal as an argument.
        var statue = CharacterPedestalView.BuildBelowName(scene);
        var arrows = scene.Child("Arrows").HeightShare(ArrowShare, 1);
        var sheet = root.CharacterCardFrame(scene).Bottom(693, 800, y: 12);
        // The parts of this field fill its height of 500 exactly: the abilities reach from 18 to
        // 320, the heading takes the next 38, and 142 remain below it for the auras, which need 16
        // + 120 = 136. Changing one height means moving the others.
        var field = sheet.SunkField().Top(632, 500, y: 92);
        field.Text("AllHeroes.Filter.Auras", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(18).BottomLeft(380, 38, x: 20, y: 142);
        var row = sheet.Row(spacing: 11).Bottom(632, 92, y: 32);

        return root.Add(new DragonCardView
        {
            pedestal = statue,
            backButton = scene.BackButton(),
            prevCharacter = arrows.PageArrow(isNext: false).BottomLeft(x: 15),
            nextCharacter = arrows.PageArrow(isNext: true).BottomRight(x: -15),
            headerDetailsView = CharacterHeaderDetailsView.Build(scene, statue),
            classView = new CharacterClassView(scene).TopLeft(x: 20, y: 258),
            factionView = new CharacterFactionView(scene).TopLeft(x: 20, y: 314),
            maxStatsNote = sheet.Plate("HeroCard.MaxStatsNote").Bottom(y: 90).Object,
            levelPanel = CharacterLevelPanel.Build(sheet).Top(y: 36),
            abilities = CharacterAbilitiesPanel.Build(field).Top(height: 302, y: 18),
            characterStats = CharacterInfoPanelStats.Build(field, CharacterStatType.Attack).TopLeft(x: 414, y: 32),
            auras = AurasDisplayView.Build(field).Bottom(y: 16),
            shardSlider = sheet.ShardSlider(520, 52, textSize: 27, canAskForMore: true).Bottom(y: 140),
            shardSummonButton = row.ActionButton("AllHeroes.Hatch", Palette.Yellow, textSize: 36).Center(440, 92).Hidden(),
            summonButtonSpriteHolder = row.Object.Add(new AssetSpriteHolder()),
            altarButtons = [CreateAltarButton(AltarType.RankUp, Palette.Purple, share: 1),
                CreateAltarButton(AltarType.Abilities, Palette.Blue, share: 1), CreateAltarButton(AltarType.LevelUp, Palette.Green, share: 1.4f)],
        });

        // The share sets both the width that a button gets in the row and its text size: 1 gives
        // 17 + 11 = 28, and 1.4 gives 32.4.
        DragonCardView.AltarButton CreateAltarButton(AltarType altar, RgbColor rgbColor, float share)
        {
            var button = row.ActionButton("", rgbColor, textSize: 17 + 11 * share).Center(180, 92).Grows(share).Hidden();
            return new(altar, button, button.Badges());
        }
    }
}
