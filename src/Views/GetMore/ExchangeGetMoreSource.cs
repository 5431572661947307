using Game.Characters;
using Game.Kit.Surfaces;
using Game.Rewards.Items;
using Game.Screens.Routing;
using Infrastructure.Localization;
using static Game.GetMore.ExchangeMixerItemType;

namespace Game.GetMore;

/// Lists the exchange of smaller potions and runes for larger ones as a way to get the larger ones.
sealed class ExchangeGetMoreSource(ItemMergeService itemMerge, MapScreensManager router) : IGetMoreSource
{
    /// The dialog about missing runes, which pay for talents, offers to exchange smaller ones if the player owns at least this many: ManyRunes one size below
    /// the missing ones, or VeryManyRunes two sizes below.
    const int ManyRunes = 10, VeryManyRunes = 100;

    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.PotionsMixer, GetMoreSourceType.ExchangeTalentRunes];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) => viewModel.Subject switch
    {
        (PotionClass potionClass, var size) when size is not PotionType.Lesser => [Row("MixLesserPotions", new PotionExchangeMixerItem(potionClass), Basic)],
        (CharacterRoleCategory category, TalentItemType size) when HasManyBelow(new(category), size) =>
            [Row("ExchangeTalentItems", new TalentExchangeMixerItem(category), (ExchangeMixerItemType)size)],
        _ => [],
    };

    bool HasManyBelow(TalentExchangeMixerItem mixerItem, TalentItemType size) => size switch
    {
        TalentItemType.Advanced => itemMerge.Held(mixerItem, Basic) >= ManyRunes,
        TalentItemType.Expert => itemMerge.Held(mixerItem, Advanced) >= ManyRunes || itemMerge.Held(mixerItem, Basic) >= VeryManyRunes,
        _ => false,
    };

    GetMoreGenericListItemViewModel Row(string title, IExchangeMixerItem mixerItem, ExchangeMixerItemType shown) => new(
        mixerItem is PotionExchangeMixerItem ? GetMoreSourceType.PotionsMixer : GetMoreSourceType.ExchangeTalentRunes,
        $"GetMore.ItemTitle.{title}".Translate(), new IconPicture(mixerItem.SpriteFor(shown)), () => router.Open(new ItemMergeRequestedSignal(mixerItem)))
    {
        Closes = ClosedScreensKind.Dialog,
    };
}
