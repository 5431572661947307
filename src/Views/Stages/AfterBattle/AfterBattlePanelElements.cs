/*
 * Builds the widget trees for the party on the result screen and for the three upgrade cards after
 * a defeat, then hands the widgets to the components that run them. Both entry points extend a
 * parent element and rely on a private helper: Place for one character, Card for one suggestion.
 * No state is kept here. Experience, levels, motivation and portraits start out empty and are
 * filled in later by ReasonStageVictory, DefeatPopup and their child components.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Art;
using Game.Avatars.Slots;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players;

namespace Game.Stages.AfterBattle;

/// Creates the views of the party on the result screen.
public static class AfterBattlePanelElements
{
    const float PlaceWidth = 114, GainWidth = 94, Feet = 140, CardWidth = 216, CardHeight = 373;

    extension(ISceneElement parent)
    {
        public ReasonStageVictory StageVictoryParty()
        {
            var root = parent.Child("Party").Center(720, 330);
            var dragon = Place(root);
            // The order matters: ReasonStageVictory pairs characterViews with the party's heroes
            // by index, and the avatar slots are listed in the same order.
            var heroes = Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE).Select(number => Place(root, number)).ToArray();
            // The container only gets the heroes' slots. ReasonStageVictory loads the dragon's
            // avatar separately, after theirs.
            return root.Add(new ReasonStageVictory
            {
                heroesCanvasContainer = root.Add(
                    new HeroesCanvasContainer { loadAvatars = [.. heroes.Select(hero => hero.Slot)], avatarScale = 1.3f, dragonAvatarScale = .8f }),
                characterViews = [.. heroes.Select(hero => hero.View)],
                dragonCharacterView = dragon.View,
                dragonAvatar = dragon.Slot,
            });
        }

        /// Creates the view that suggests upgrades of heroes after a defeat.
        public DefeatPopup DefeatCards()
        {
            var root = parent.Child("DefeatCards").Center(720, 540);
            root.Figure("osric", height: 190).TopLeft(250, 285, x: -25, y: -100);
            root.Speech("", Side.Left, out var motivation).TopRight(476, 148, x: -24, y: 8);
            // The three cards need 3 * 216 + 2 * 12 = 672 of the 720 units, so a fourth wouldn't
            // fit.
            var row = root.Row(spacing: 12).Bottom(720, CardHeight);
            return root.Add(new DefeatPopup
            {
                motivationText = motivation,
                defeatImprovementItems =
                [
                    Card(row, DefeatPopup.ImprovementAction.LevelUpHero, "Defeat.LevelUp", "Defeat.LevelUpButton", 0x7FC8F5, "tome"),
                    Card(row, DefeatPopup.ImprovementAction.RankUpHero, "Defeat.RankUp", "Defeat.RankUpButton", 0xB78AF0, "star"),
                    Card(row, DefeatPopup.ImprovementAction.EquipArtifact, "Defeat.Equip", "Defeat.EquipButton", 0xFFC46A, "chestplate"),
                ],
            });
        }
    }

    /// <summary>
    /// The number only sets the height of the level-up text: 0, 1 and 2 give 194, 228 and 160, then
    /// the heights repeat.
    /// </summary>
    static (VictoryReasonCharacterView View, LoadCharacterAvatar Slot) Place(ISceneElement party, int number = 0)
    {
        // Hidden until Init gets a character for it. All places start at the same spot, and LineUp
        // later spreads out the visible ones.
        var place = party.Child("Character").Center(PlaceWidth, 330).Hidden();
        var slot = place.Child("Feet").Bottom(0, 0, y: Feet).Add(new LoadCharacterAvatar());
        var bar = place.ProgressBar(BarColor.Experience, part: 0).Bottom(102, 28, y: Feet - 44);
        return (place.Add(new VictoryReasonCharacterView
        {
            xpSlider = bar,
            levelText = bar.Text("", TextStyles.Bright(18)).AutoSize(11).Fill(sides: 8, ends: 0),
            xpText = place.Text("", TextStyles.Bright(22)).AutoSize(12).Bottom(GainWidth, 32, y: Feet - 78),
            // at different heights, since several heroes often level up together
            levelUpAnimationPosition = place.Child("LevelUp").Bottom(0, 0, y: Feet + 20 + (number + 1) % 3 * 34),
            heroButton = place.Child("Hero").Add(new TouchArea()).Bottom(PlaceWidth, 160, y: Feet - 10).Touchable().WithClickSound(),
            upgradeButton = place.Child("Upgrade").Bottom(84, 60).IconButton("up", Palette.Slate, iconSize: 40).Fill(),
        }), slot);
    }

    /// <summary>
    /// The texts and the icon are final here. DefeatImprovementItem.Show later sets only the
    /// portrait and whether the button can be clicked.
    /// </summary>
    static DefeatImprovementItem Card(ISceneElement row, DefeatPopup.ImprovementAction action, string description, string button,
        RgbColor background, string icon)
    {
        var card = row.Card().Center(CardWidth, CardHeight);
        var well = card.Paint(new CardPictureBackground(background)).Top(192, 180, y: 12);
        var portrait = well.Child("Portrait").Add(new SpriteGraphic()).Fill();
        well.Icon(icon, 72).BottomRight(72, 72, x: 2, y: -2);
        card.Text(description, TextStyles.Strong(26)).Wrapped().AutoSize(17).Top(192, 76, y: 198);
        return card.Object.Add(new DefeatImprovementItem
        {
            action = action,
            templateImage = portrait,
            actionButton = card.ActionButton(button, Palette.Green, textSize: 28).Bottom(188, 75, y: 20),
        });
    }
}
