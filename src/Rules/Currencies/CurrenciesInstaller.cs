/*
 * Registers the top bar's value provider and the providers of amounts for selected items.
 * CurrencyBarValueProvider resolves the latter by interface when it builds a source, so they are
 * bound by interface here.
 */
using Infrastructure.Wiring;

namespace Game.Currencies;

sealed class CurrenciesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<CurrencyBarValueProvider>();
        services.Bind<IHeroSoulsTextValueProvider, HeroSoulsTextValueProvider>();
        services.Bind<ISkillScrollsTextValueProvider, SkillScrollsTextValueProvider>();
        services.Bind<IDragonSkillCurrencyTextValueProvider, DragonSkillCurrencyTextValueProvider>();
        services.Bind<IDragonFoodTextValueProvider, DragonFoodTextValueProvider>();
        services.Bind<IXpTomesTextValueProvider, XpTomesTextValueProvider>();
        services.Bind<ILiveEventValueProvider, LiveEventValueProvider>();
    }
}
