namespace Infrastructure.Spare;

public static class MathHelpers
{
    public static int ConvertRange(int oldMin, int oldMax, int newMin, int newMax, int oldValue)
        => oldMax == oldMin ? newMin : newMin + (oldValue - oldMin) * (newMax - newMin) / (oldMax - oldMin);

    /// Divides the numbers from startNumber on into blocks of the given size, and returns the first and last number of the block that contains `index`. For
    /// example 11 and 20 for 14, with blocks of 10 from 1 on.
    public static (int, int) GetNumberBounds(int index, int startNumber, int size)
    {
        var before = size == 0 ? 0 : (index - startNumber) / size * size;
        return (startNumber + before, size + before);
    }
}
