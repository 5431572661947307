using Infrastructure.Enums;

namespace Game.Rewards.Items;

public static class DragonFoodSizeExtensions
{
    public static readonly IReadOnlyList<DragonFoodSize> SIZE_ASCENDING_ORDER = Enum.GetValues<DragonFoodSize>();
    public static readonly IReadOnlyList<DragonFoodSize> SIZE_DESCENDING_ORDER = [.. SIZE_ASCENDING_ORDER.Reverse()];

    /// The size of dragon food as a number for players, starting at 1.
    public static int ToLevelNumber(this DragonFoodSize size) => Enum.IsDefined(size) ? (int)size + 1 : SwitchCaseUtils.UnhandledEnumValue(size, 1);
}
