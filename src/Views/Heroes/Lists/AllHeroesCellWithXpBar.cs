/*
 * Joins a hero's cell with a bar that shows either his progress to the next level or the limit he
 * has reached. Create builds both parts, and Setup fills them for a character. Its `oldXp` is the
 * total to compare with: 1200 before and 1500 now gives the label 300.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Kit;
using Game.Players.Boosts;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

/// A cell for lists of heroes, with an experience bar below it.
public sealed class AllHeroesCellWithXpBar : Component
{
    [Inject] readonly IXpBoostManager xpBoostManager = null!;

    public required AllHeroesCell allHeroesCell { get; init; }
    public required ProgressBar xpSlider { get; init; }

    /// Creates a character's cell with an experience bar, which extends 30 units below the cell.
    public static AllHeroesCellWithXpBar Create(ISceneElement parent, float width)
    {
        var cell = AllHeroesCell.Create(parent, width);
        var bar = cell.ProgressBar(BarColor.Experience, part: 0).Below(width, 28, gap: 2);
        bar.Label.AutoSize(11).Fill(sides: 5, ends: 0);
        return cell.Object.Add(new AllHeroesCellWithXpBar { allHeroesCell = cell, xpSlider = bar });
    }

    public void Setup(ICharacter character, int oldXp)
    {
        allHeroesCell.Init(character);
        // Holds a translation key, or null while the hero can still gain levels. That null decides
        // the color, length and text of the bar below. The absolute maximum is tested first, so it
        // wins over the level limit.
        var limit = character.IsPlayerAbsoluteMaxLevel ? "General.MaxLevel" : character.HasMoreLevels ? null : "General.LevelLimit";
        xpSlider.Color = limit is null ? BarColor.Experience : BarColor.Prize;
        // The cast avoids integer division: 250 of 1000 gives 0.25 and not 0. At a limit the bar
        // is full and nothing is divided.
        xpSlider.Part = limit is null ? (float)character.ExperienceTowardsNextLevel / character.ExperienceForNextLevel : 1;
        xpSlider.Label.Text = limit?.Translate() ?? (character.TotalXp - oldXp).ToGameString();
        // A boost turns the label yellow only while experience still counts; at a limit it stays
        // cream.
        xpSlider.Label.Style = xpSlider.Label.Style with { Color = limit is null && xpBoostManager.HasBoost() ? Palette.Yellow : Palette.Cream };
    }
}
