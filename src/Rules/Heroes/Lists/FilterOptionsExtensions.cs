/*
 * Looks up options by their data, comparing with Equals so that boxed enums and numbers match by
 * value.
 */
namespace Game.Heroes.Lists;

public static class FilterOptionsExtensions
{
    extension(IReadOnlyList<SpriteFilterOption> options)
    {
        public SpriteFilterOption? DefaultOption => options.FirstOrDefault(option => option.Data is null);

        // Null data finds nothing, not even the "all" option; HeroFilterSelection.OptionOf falls
        // back to DefaultOption for that.
        public SpriteFilterOption? FindOptionByData(object? data) => data is null ? null : options.FirstOrDefault(option => data.Equals(option.Data));
    }
}
