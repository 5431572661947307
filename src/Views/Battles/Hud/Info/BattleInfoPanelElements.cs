/*
 * Builds the element trees of the info panels and hands the elements to the components that fill
 * them. The character, dragon and tile panels are hidden children that fill the parent, and the
 * Init of each component makes its panel visible. Header creates the Parts that the character and
 * dragon panels share, with help from Stat, ItemRow and Line for the smaller pieces. PartyOverview
 * is a row of hidden seats, which its component shows for the heroes present. Positions are fixed
 * numbers that depend on each other, so moving one element can make it overlap its neighbours.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Battles.Board.Items;
using Game.Battles.Hud.Abilities;
using Game.Battles.Surfaces;
using Game.Characters;
using Game.Dragons;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Tutorials;
using Game.Widgets.Links;
using Game.Widgets.Presses;

namespace Game.Battles.Hud.Info;

/// Creates the panels below the battle's board, of which one is visible at a time: the details of a character, a dragon or a tile, or an overview of the
/// party.
public static class BattleInfoPanelElements
{
    /// <summary>
    /// SmallItem is both the size of the small icons and the height of the rows that hold them.
    /// BattleCharacterInfoPanel and its base class also use it for set and status icons.
    /// </summary>
    public const float PortraitSize = 112, SmallItem = 42;

    extension(ISceneElement parent)
    {
        /// The place for abilities at the lower edge of the panel, beside the button that ends the turn.
        public SceneObject AbilityPlace() => parent.Child("AbilityPlace").BottomLeft(526, 120, x: 23, y: 21);

        public BattleCharacterInfoPanel CharacterInfoPanel()
        {
            var panel = parent.Child("CharacterInfo").Fill().Hidden();
            // The shields, traits, artifact sets and statuses are added to this one row, in that
            // order. It starts at y 101, just below the health bar, which ends at 62 + 35 = 97.
            var belongings = panel.ItemRow(width: 370, y: 101);
            // The width of 78 is the icon's 42 on the left plus the 36 of the number on the right.
            var shields = belongings.Child("Shields").Center(78, SmallItem);
            shields.ShieldItem(SmallItem).Left();
            var traits = belongings.Line().AbilityPanel(slots: 6, SmallItem);
            var sets = belongings.Line();
            // Attack, which Header adds, spans x 470 to 570 and defense 574 to 674. Below them,
            // movement spans 526 to 598 and range 602 to 674, so both lines have gaps of 4 and end
            // at the same edge.
            var parts = panel.Header(belongings.Line(),
                panel.Stat(CharacterStatType.Defense, "defense", x: 574, y: 16, width: 100),
                panel.Stat(CharacterStatType.MovementRange, "move", x: 526, y: 100, width: 72),
                panel.Stat(CharacterStatType.SkillRange, "range", x: 602, y: 100, width: 72));
            // The blocking panel is created last and fills the whole panel. It stays hidden until
            // ToggleTutorialBlockingUI turns it on.
            return panel.Add(new BattleCharacterInfoPanel(parts)
            {
                shieldsContainer = shields,
                shieldsValueText = shields.Text("", TextStyles.Bright(22)).AutoSize(14).Right(36, 34),
                traitSelectionPanel = traits,
                artifactSetItems = sets.Object,
                deleteButton = panel.ActionButton("General.Remove", Palette.Red, textSize: 22, icon: "trash").TopRight(190, 52, x: -20, y: 146),
                tutorialBlockingPanel = panel.Child("Blocking").Add(new TouchArea()).BlockTouches().Fill().Hidden().Object,
            });
        }

        public BattleDragonInfoPanel DragonInfoPanel()
        {
            var panel = parent.Child("DragonInfo").Fill().Hidden();
            // The row is lower than a hero's because the auras are taller than a health bar: they
            // end at 62 + 96 = 158. No further stats are passed, so a dragon shows only his
            // attack.
            var parts = panel.Header(panel.ItemRow(width: 370, y: 160).Line());
            // The auras take the bar's place, with the same corner and width. The bar is hidden
            // and not left out, because CharacterBattleStatsPanel requires one and writes to it.
            parts.Stats.HealthBar.Hidden();
            var auras = AurasDisplayView.Build(panel.Child("Auras").TopLeft(521, 96, x: 147, y: 62)).Left().Shrinks();
            return panel.Add(new BattleDragonInfoPanel(parts) { aurasDisplayView = auras });
        }

        public BattleTileInfoPanel TileInfoPanel()
        {
            var panel = parent.Child("TileInfo").Fill().Hidden();
            var description = panel.Text("", TextStyles.Light(27)).Rich().Wrapped().AutoSize(20).Aligned(Align.Start, Align.Start)
                .TopLeft(510, 220, x: 32, y: 92);
            // The same label supplies the text and receives the touches, so the links stay
            // clickable when Init writes a new description.
            description.Object.Add(new ClickableRichTextLinks
            {
                targetText = description,
                clickableObject = description.Touchable(new ClickableObject()),
                tooltipOffset = new(0, 35)
            });
            var effect = panel.IconButton("up", Palette.Purple, iconSize: 56).TopRight(96, 96, x: -24, y: 24);
            // The indicator is the button's own icon, so when Init changes it, the picture on the
            // button changes.
            return panel.Add(new BattleTileInfoPanel
            {
                title = panel.Text("", TextStyles.Title(39)).Aligned(Align.Start).AutoSize(24).TopLeft(510, 52, x: 32, y: 26),
                description = description,
                additionalEffectButton = effect,
                additionalEffectIndicator = effect.Icon,
            });
        }

        public PartyOverview PartyOverview(SceneObject hint)
        {
            var row = parent.Row(spacing: 14).Top(648, 116, y: 26);
            // Makes a seat for the largest possible party. OnCreate of PartyOverview activates one
            // per hero, so with three heroes only the first three become visible.
            return row.Object.Add(new PartyOverview { Hint = hint, Seats = [.. Enumerable.Range(0, BattleInfo.MaxPartySize).Select(_ => row.Seat())] });
        }

        PartyOverview.Seat Seat()
        {
            // The health bar, skull and hand are attached to the portrait, so hiding it hides the
            // whole seat.
            var portrait = parent.Paint(new InfoPanelBackground()).Center(PortraitSize, PortraitSize).Hidden();
            return new(portrait.Clickable(), portrait, portrait.ProgressBar(BarColor.Ally, part: 1).Below(PortraitSize, 22, gap: 8),
                portrait.Icon("skull", 60).Hidden().Object, portrait.PointingHand(HandPositions.BottomLeft).Hidden().Object);
        }

        BattleCharacterInfoPanelBase.Parts Header(Row statuses, params CharacterBattleStatsPanel.Stat[] stats)
        {
            // The portrait ends at x 20 + 112 = 132. The name, the health bar and the item row
            // start at 147, which leaves a gap of 15.
            var portrait = parent.Paint(new InfoPanelBackground()).TopLeft(PortraitSize, PortraitSize, x: 20, y: 19);
            var health = parent.ProgressBar(BarColor.Ally, part: 1).TopLeft(521, 35, x: 147, y: 62);
            health.Label.Style = TextStyles.Bright(24) with { OutlineWidth = 3.5f };
            // The name may reach x 147 + 318 = 465, just short of the attack at 470.
            return new(portrait, portrait.Clickable(),
                ClassIcon: portrait.Icon("force", 41).TopLeft(x: -8, y: -8),
                Level: portrait.Text("", TextStyles.Bright(22)).Aligned(Align.End).TopRight(60, 30, x: -9, y: 3),
                Stars: portrait.RankStars(21).Bottom(0, 21, y: -5),
                Name: parent.Text("", TextStyles.Title(33)).Aligned(Align.Start).AutoSize(22).Shortened().TopLeft(318, 44, x: 147, y: 17),
                Stats: parent.Object.Add(new CharacterBattleStatsPanel
                {
                    HealthBar = health,
                    HealthButton = health.Touchable().WithClickSound(),
                    Stats = [parent.Stat(CharacterStatType.Attack, "attack", x: 470, y: 16, width: 100), .. stats],
                }),
                Statuses: statuses.Object,
                Abilities: parent.AbilityPlace().AbilityPanel(slots: 6));
        }

        CharacterBattleStatsPanel.Stat Stat(CharacterStatType type, string icon, float x, float y, float width)
        {
            var area = parent.Child($"{type}").Add(new TouchArea()).TopLeft(width, 46, x, y);
            // The text gets what the icon of 31 and a gap of 6 leave over: 63 for a width of 100,
            // but 35 for 72.
            return new(
                type, area.Touchable().WithClickSound(), area.Icon(icon, 31).Left(),
                area.Text("", TextStyles.Light(23)).Aligned(Align.Start).AutoSize(16).Right(width - 37, 34));
        }

        /// Creates the row beside a character's portrait for the small icons of his shields, traits and artifact sets.
        Row ItemRow(float width, float y) => parent.Child("Belongings").TopLeft(width, SmallItem, x: 147, y).Line().Left().Shrinks();

        // Starts with no width and grows with its content. Two icons of 42 with the spacing of 5
        // take 89.
        Row Line() => parent.Child("Line").Add(new Row { Spacing = 5, FitsContent = true }).Center(0, SmallItem);
    }
}
