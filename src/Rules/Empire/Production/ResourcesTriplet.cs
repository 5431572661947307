using Game.Rewards;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Empire.Production;

public readonly record struct ResourcesTriplet(int wood, int iron, int gold)
{
    /// An amount of the resource that this type of building produces.
    public static ResourcesTriplet Of(EmpireStructureType type, int amount) => new(
        wood: type == EmpireStructureType.WoodMill ? amount : 0,
        iron: type == EmpireStructureType.IronFoundry ? amount : 0,
        gold: type == EmpireStructureType.GoldMine ? amount : 0);

    public static ResourcesTriplet operator +(ResourcesTriplet a, ResourcesTriplet b) => new(a.wood + b.wood, a.iron + b.iron, a.gold + b.gold);

    public List<PlayerReward> ToRewards()
        => [.. new[] { KingdomResourceExtensions.Wood(wood), KingdomResourceExtensions.Iron(iron), KingdomResourceExtensions.Gold(gold) }
            .Where(goods => goods.amount > 0)];

    /// The text that lists the amounts of gold, iron and wood, with a line for each. Leaves out resources whose amount is 0.
    public string Translate() =>
        Line("icon_gold_coin", "Consumables.Gold.Name", gold) + Line("icon_iron", "Consumable.Iron.Name", iron)
            + Line("icon_wood", "Consumable.Wood.Name", wood);

    public override string ToString() => $"Wood: {wood}, Iron: {iron}, Gold: {gold}";

    static string Line(string sprite, string nameKey, int amount)
        => amount > 0 ? $"\n{GameConsts.InlineSprites.InlineFormat(sprite)} {nameKey.Translate().With(':')} {amount.InFull()}" : "";
}
