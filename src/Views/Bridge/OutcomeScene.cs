/*
 * Builds the result of a battle as a stack of lines: stars if it was won, the heroes, a recruit if
 * one has joined, and the rewards. `Build` takes each line from its local `Line`, which keeps the
 * running height in `y`, and lets `Stars`, `Hero` or `Recruit` fill it. `Lands` is the pop-in they
 * share; the delays they pass let the stars come first, then the level-up arrows, then the
 * recruit.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Battles.Surfaces;
using Game.Campaign;
using Game.Characters;
using Game.Empire;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players;
using Game.Rewards;
using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Bridge;

/// Stars, heroes and rewards, for the field of a dialog.
static class OutcomeScene
{
    const float Width = 540, HeroWidth = 106, HeroHeight = 100, HeroRoom = 210, CellSize = 88;
    const int MostRewards = 5;

    public static SceneObject Build(Outcome outcome, IInfoTooltipManager tooltips)
    {
        var root = new SceneObject("Outcome");
        var isVictory = outcome.Stars != StageStars.None;
        var y = 0f;
        if (isVictory) Stars(Line(112), outcome.Stars.ActualValue());
        var heroes = Line(HeroRoom).Row(spacing: 0).Fill();
        foreach (var growth in outcome.Heroes) Hero(heroes, growth, isVictory);
        if (outcome.Recruit is { } recruit) Recruit(Line(124), recruit);
        if (outcome.Rewards.Count > 0)
        {
            var cells = Line(CellSize + 12).Row(spacing: 12).Fill();
            // Five cells and their gaps take 5 * 88 + 4 * 12 = 488 of the width of 540; a sixth
            // would need 588. Rewards after the fifth are left out of the picture.
            foreach (var reward in outcome.Rewards.Take(MostRewards)) cells.RewardCell(reward, CellSize);
        }
        // Has to come last, when `y` is the sum of all lines: 112 + 210 + 100 = 422 for a victory
        // with rewards but no recruit.
        return root.Center(Width, y);

        // Adds the height to `y` and subtracts it again for the position, so the line starts where
        // the previous one ended.
        SceneObject Line(float height) => root.Child("Line").Top(Width, height, y: (y += height) - height);
    }

    /// They fall into their places one after the other.
    static void Stars(IPlaced line, int count)
    {
        for (var i = 0; i < 3; i++)
        {
            var (size, x, y) = (i == 1 ? 108 : 88, (i - 1) * 104, i == 1 ? 4 : -6);
            line.Paint(new IconPicture("star", IsSpent: true)).Center(size, size, x, y);
            // Earned stars cover the spent ones, landing at .35, .57 and .79.
            if (i < count) Lands(line.Icon("star", size).Move(x, y).Object, after: .35f + .22f * i);
        }
    }

    static void Lands(SceneObject thing, float after)
    {
        thing.Scale = new(0);
        // The keys are pairs of time and size: 0 until `after`, 1.35 shortly later, then back to
        // 1. The clip includes the wait, so its length depends on `after`.
        thing.Add(new Animator().State("Land", new Clip(after + .26f).Track(size => thing.Scale = new(size), (0, 0), (after, 0), (after + .12f, 1.35f), (after + .26f, 1))));
    }

    static void Hero(IPlaced row, Growth growth, bool cheers)
    {
        var (hero, place) = (growth.Hero, row.Child("Hero").Center(HeroWidth, HeroRoom));
        place.Child("Feet").Bottom(0, 0, y: 80).Actor(hero.BaseData.CharClass, HeroHeight).Play(cheers ? Motion.Cheer : Motion.Idle, from: hero.SerialId * .23);
        // At the highest level there is no next one to measure against, so the bar is full.
        var share = hero.HasMoreLevels ? (float)hero.ExperienceTowardsNextLevel / hero.ExperienceForNextLevel : 1;
        var bar = place.ProgressBar(BarColor.Experience, share).Bottom(HeroWidth - 22, 20, x: 5, y: 56);
        var level = bar.Text($"{hero.DisplayLevel}", Letters.Bright(24)).Left(36, 30, x: -18);
        if (growth.HasRisen) Lands(level.Icon("up", 34).Move(y: 30).Object, after: 1.1f);
        place.Stars(hero.Rank, of: hero.Rank, size: 19).Bottom(HeroWidth, 20, y: 34);
        if (growth.Experience == 0) return;
        var gain = place.Row(spacing: 2).Bottom(HeroWidth, 30, y: 2);
        gain.Icon("xp-player", 26);
        gain.Text($"+{growth.Experience}", Letters.Strong(21));
    }

    static void Recruit(IPlaced line, ICharacter recruit)
    {
        var row = line.Row(spacing: 14).Center(Width, 100, y: 4);
        if (recruit.IsDragon) row.Paint(new Portrait(recruit.CharClass, Palette.Yellow)).Center(96, 96);
        else row.HeroTile(recruit.BaseData.CharClass, size: 96);
        var news = row.Text("Bridge.Joins".Translate(("hero", recruit.BaseData.LocalizedName)), Letters.Strong(29));
        news.Center(Math.Min(news.Preferred.X + 2, 380), 90).Wrapped().AutoSize(20).Aligned(Align.Start);
        Lands(row.Object, after: 1.2f);
    }
}
