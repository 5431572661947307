/*
 * Shuffles lists in place and picks elements; a seeded generator makes both repeatable.
 */
namespace Infrastructure.Chance;

public static class GameRandomExtensions
{
    public static void Shuffle<T>(this IGameRandom random, IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            // Includes i itself, so an element may stay where it is; otherwise some orders could
            // never occur.
            var other = random.Next(i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public static T Pick<T>(this IGameRandom random, IReadOnlyList<T> list) => list[random.Next(list.Count)];
}
