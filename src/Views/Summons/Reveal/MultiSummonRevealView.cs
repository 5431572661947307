/*
 * Throws a group of summoned characters or shards onto pedestals arranged in centred rows. Prepare
 * replaces the guests and loads their actors, and Begin starts the clock once that is done. Update
 * then derives each guest's pose from the shared time alone, until Clear removes them.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Game.Art;
using Game.Kit;
using Game.Rewards;
using Game.Rewards.Looks;
using Game.Sounds;
using Game.Widgets.Audio;
using Game.Widgets.Pictures;
using Infrastructure.Wiring;

namespace Game.Summons.Reveal;

/// Shows several characters who were summoned together. They appear one after another in rows.
public sealed class MultiSummonRevealView : Component, IUpdate
{
    const int Columns = 5;
    const float Stagger = .12f, FlightSeconds = .45f, Height = 120, Column = 134, Row = 205, Leap = 330;

    [Inject] readonly AudioManager audio = null!;

    readonly List<Guest> guests = [];
    float time;

    /// <summary>
    /// Runs one Stagger past the last landing: for 10 guests it is 1.65 seconds, while the last one
    /// lands at 1.53.
    /// </summary>
    public float Seconds => Stagger * guests.Count + FlightSeconds;

    /// Loads the summoned characters before the animation that shows them begins.
    public Task Prepare(IReadOnlyList<SummonedReward> rewards)
    {
        Clear();
        var rows = (rewards.Count + Columns - 1) / Columns;
        foreach (var (index, summoned) in rewards.Index())
        {
            var (row, column) = (index / Columns, index % Columns);
            var inRow = Math.Min(Columns, rewards.Count - row * Columns);
            // Centres each row by its own number of guests. Of 7, five stand at y 292.5 with x
            // from -268 to 268, and two at y 87.5 with x -67 and 67.
            var goal = new Vector2((column - (inRow - 1) / 2f) * Column, ((rows - 1) / 2f - row) * Row + 190);
            guests.Add(new(CreatePedestal(summoned.Reward), goal));
        }
        // Shards are shown as a sprite and need no actor, and Distinct keeps a class that was
        // drawn twice from being prepared twice.
        return this.PrepareActors(rewards.Where(summoned => !summoned.Reward.IsShardReward)
            .Select(summoned => summoned.Reward.AsCharacterBaseData!.CharClass).Distinct(), Height);
    }

    public void Begin() => time = 0;

    public void Clear()
    {
        guests.Clear();
        Object.Clear();
        // Adding to negative infinity changes nothing, so the guests stay hidden until Begin sets
        // the time to 0.
        time = float.NegativeInfinity;
    }

    public void Update()
    {
        var before = time;
        time += Loop.UnscaledDelta;
        for (var index = 0; index < guests.Count; index++)
        {
            var (figure, goal) = guests[index];
            var (start, end) = (index * Stagger, index * Stagger + FlightSeconds);
            if (!figure.SetActiveState(time >= start)) continue;
            var distance = Math.Clamp((time - start) / FlightSeconds, 0, 1);
            // The factor 4 * distance * (1 - distance) is 0 at both ends and 1 halfway, so the
            // leap peaks at 330 above the straight path.
            figure.Position = goal * distance + new Vector2(0, Leap * 4 * distance * (1 - distance));
            figure.Scale = new(.25f + .75f * distance);
            // The added .5 gives a guest at x 0 the sign 1 instead of 0, so that it spins too.
            figure.Rotation = distance < 1 ? -360 * distance * Math.Sign(goal.X + .5f) : 0;
            // Holds only in the frame that crosses the landing time, so the sound plays once per
            // guest.
            if (before < end && time >= end) audio.PlayEffect(new(nameof(Effects.GuestLands)));
        }
    }

    SceneObject CreatePedestal(PlayerReward reward)
    {
        var (character, stand) = (reward.AsCharacterBaseData!, this.Child("Guest").Hidden());
        stand.Pedestal(Palette.Rarity(character.Rarity), width: 118, gems: character.Rarity);
        var feet = stand.Child("Feet").Bottom(0, 0, y: 6);
        if (reward.IsShardReward)
        {
            feet.Paint(RewardUtils.RewardToSprite(reward)).Bottom(96, 96);
            feet.Text(reward.AmountText(), TextStyles.Number(30)).Bottom(110, 38, y: -14);
        }
        else feet.Actor(character.CharClass, character.IsDragon ? Height * .7f : Height);
        return stand;
    }

    readonly record struct Guest(SceneObject Figure, Vector2 Goal);
}
