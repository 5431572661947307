using System.Text.RegularExpressions;
using Xunit;

namespace Tests.Walks;

/// Plays random stories, and finds the steps that a failure needs.
static partial class WalkRunner
{
    /// Factors for the weights. They are drawn anew for each story, so that some repeat a step very often.
    static readonly double[] moods = [0, .3, 1, 1, 3];

    /// Plays the story of this seed. Null if it doesn't fail.
    public static WalkFailure? Run<TWalk>(int seed) where TWalk : RandomWalk, new()
    {
        var walk = new TWalk();
        return Play(walk, seed, [.. Draw(walk, new(seed))]);
    }

    /// Leaves out as many steps as possible without changing the kind of the failure.
    public static WalkFailure Shorten(WalkFailure failure)
    {
        for (var size = Math.Max(1, failure.Steps.Count / 2); size > 0; size /= 2)
            for (var at = failure.Steps.Count - size; at >= 0; at -= size)
            {
                var walk = (RandomWalk)Activator.CreateInstance(failure.Walk)!;
                var shorter = Play(walk, failure.Seed, [.. failure.Steps.Take(at), .. failure.Steps.Skip(at + size)]);
                if (shorter?.Kind == failure.Kind) failure = shorter;
            }
        return failure;
    }

    /// Fails the calling test if the story of this seed fails.
    public static void Verify<TWalk>(int seed) where TWalk : RandomWalk, new()
    {
        if (Run<TWalk>(seed) is { } failure) Assert.Fail($"{Shorten(failure)}");
    }

    static IEnumerable<WalkStep> Draw(RandomWalk walk, Random random)
    {
        var actions = walk.Actions.Select(action => (action.Name, Weight: action.Weight * moods[random.Next(moods.Length)])).ToList();
        var total = actions.Sum(action => action.Weight);
        for (var left = random.Next(walk.MaxSteps / 4, walk.MaxSteps + 1); left > 0; left--)
        {
            var at = random.NextDouble() * total;
            yield return new(actions.First(action => (at -= action.Weight) < 0).Name, random.Next(1000));
        }
    }

    static WalkFailure? Play(RandomWalk walk, int seed, IReadOnlyList<WalkStep> steps)
    {
        try
        {
            using var playing = walk;
            var actions = walk.Actions.ToDictionary(action => action.Name, action => action.Run);
            walk.Begin(new(seed));
            foreach (var step in steps)
            {
                walk.Tell($"{step}");
                actions[step.Action](new(step.Seed));
                walk.Check();
            }
            walk.End();
            return null;
        }
        catch (Exception e) { return new(walk.GetType(), seed, steps, Numbers().Replace(e.Message.Split('\n')[0], "#"), $"{e}", walk.Log); }
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers();
}

/// <param name="Kind">The message without its numbers. Usually the same for failures with the same cause.</param>
sealed record WalkFailure(Type Walk, int Seed, IReadOnlyList<WalkStep> Steps, string Kind, string Error, IReadOnlyList<string> Log)
{
    public override string ToString() => $"seed {Seed}: {string.Join(' ', Steps)}\n    {string.Join("\n    ", Log)}\n{Error}\n";
}
