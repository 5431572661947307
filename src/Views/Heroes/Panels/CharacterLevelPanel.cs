/*
 * Builds a 628 by 44 row and fills it with the figures of a character. Build lays out two
 * clickable cells, the left one with the level and the experience bar, the right one with the
 * power, and hands their texts and icons to two CharacterInfoPanelStatCell components. These texts
 * start empty, so Setup must run before the row says anything. Setup can run again for another
 * character, as it sets both cells and the bar each time.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Players;

namespace Game.Heroes.Panels;

/// A row with the character's level, experience and power.
public sealed class CharacterLevelPanel : Component
{
    public required CharacterInfoPanelStatCell levelStat { get; init; }
    public required CharacterInfoPanelStatCell powerStat { get; init; }
    public required ProgressBar experienceBar { get; init; }

    /// Creates the row with a character's level, experience and power.
    public static CharacterLevelPanel Build(ISceneElement parent)
    {
        var line = parent.Child("Level").Center(628, 44);
        var (level, power) = (line.Child("LevelStat").Add(new TouchArea()).Left(466, 44), line.Child("PowerStat").Add(new TouchArea()).Right(156, 44));
        var words = level.Child("Words").Add(new Row { Spacing = 3, Align = Align.Start }).Left(170, 44, x: 2);
        words.Text("LevelShort", TextStyles.Strong(25));
        // The texts in this row are created in reading order: label, current level, slash,
        // maximum. The current level is therefore created here and kept for the cell below, while
        // the maximum is created last, inside the cell's initializer.
        var current = words.Text("", TextStyles.Strong(29));
        words.Text("/", TextStyles.Quiet(22));
        return line.Add(new CharacterLevelPanel
        {
            levelStat = level.Object.Add(new CharacterInfoPanelStatCell
            {
                image = level.Icon("up", 40).Hidden(),
                prefixText = current,
                mainText = words.Text("", TextStyles.Quiet(22)),
                button = level.Touchable().WithClickSound(),
            }),
            experienceBar = level.ProgressBar(BarColor.Experience, part: 0).Right(290, 31),
            powerStat = power.Object.Add(new CharacterInfoPanelStatCell
            {
                image = power.Icon("attack", 42).Left(x: 4),
                prefixText = power.Text("", TextStyles.Quiet(20)).Hidden(),
                mainText = power.Text("", TextStyles.Strong(29)).AutoSize(20).Right(110, 44),
                button = power.Touchable().WithClickSound(),
            }),
        });
    }

    public void Setup(ICharacter character)
    {
        var (gained, needed) = (character.ExperienceTowardsNextLevel, character.ExperienceForNextLevel);
        var limit = character.IsDragon ? character.HighestLevel : character.DisplayMaxLevel;
        // A level 60 enemy with a limit of 50 gets 60 as its highest level, so the level shown
        // never exceeds the maximum beside it.
        var highest = Math.Max(character.DisplayLevel, limit);    // enemies can have higher levels than heroes
        levelStat.InitLevel(character.DisplayLevel, highest, gained, needed, character.IsDragon);
        powerStat.InitPower(character.Power, character.IsDragon);
        // At or above DisplayMaxLevel the bar is full, whatever the experience. Below it, 30 of
        // 120 points give 0.25. The divisor is at least 1, so a character that needs 0 points
        // causes no division by zero.
        experienceBar.Part = character.DisplayLevel >= character.DisplayMaxLevel ? 1 : gained / (float)Math.Max(needed, 1);
    }
}
