/*
 * Works from the wanted size down to Basic in two passes. CanProvide only counts, and Make merges
 * only after the count has reached a size with nothing missing, so a hopeless request uses up
 * nothing.
 */
using Game.GetMore;

namespace Tests.Years;

/// Merges small potions and runes into larger ones, as soon as there are enough for everything needed.
static class Mixer
{
    public static void Provide(Lord lord, IExchangeMixerItem mixerItem, ExchangeMixerItemType size, int amount)
    {
        var mixer = lord.Manor.Make<ItemMergeService>();
        if (CanProvide(size, amount)) Make(size, amount);

        int Missing(ExchangeMixerItemType of, int wanted) => Math.Max(0, wanted - mixer.Held(mixerItem, of));

        bool CanProvide(ExchangeMixerItemType of, int wanted) =>
            Missing(of, wanted) is 0 || of != ExchangeMixerItemType.Basic && CanProvide(of - 1, Missing(of, wanted) * ItemMergeService.RateOf(of - 1).Items);

        void Make(ExchangeMixerItemType of, int wanted)
        {
            // Smaller sizes are made first, as the exchange consumes them. At a rate of 3 items,
            // wanting 5 and holding 3 leaves 2 missing, which takes 6 of the size below.
            if (Missing(of, wanted) is not (> 0 and var missing)) return;
            Make(of - 1, missing * ItemMergeService.RateOf(of - 1).Items);
            mixer.TryExchange(mixerItem, of - 1, missing);
        }
    }
}
