namespace Infrastructure.Formatting;

public static class MathHelpers
{
    public static int ConvertRange(int oldMin, int oldMax, int newMin, int newMax, int oldValue)
        => oldMax == oldMin ? newMin : newMin + (oldValue - oldMin) * (newMax - newMin) / (oldMax - oldMin);

    /// The first and last number of the block that contains the index.
    public static (int, int) GetNumberBounds(int index, int startNumber, int size)
    {
        var before = size == 0 ? 0 : (index - startNumber) / size * size;
        return (startNumber + before, size + before);
    }
}
