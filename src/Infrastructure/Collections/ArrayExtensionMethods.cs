/*
 * Picks array items by indexes drawn from GameRandom; RandomStartingFrom never picks one before
 * startingIndex.
 */
using Infrastructure.Chance;

namespace Infrastructure.Collections;

public static class ArrayExtensionMethods
{
    public static T Random<T>(this T[] array) => array[GameRandom.Next(array.Length)];
    public static T RandomStartingFrom<T>(this T[] array, int startingIndex) => array[GameRandom.Next(startingIndex, array.Length)];
}
