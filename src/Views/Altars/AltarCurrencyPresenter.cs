/*
 * Derives the top bar's content from the kind of altar: what is offered there on one side, gold on
 * the other. Where a currency has variants, SelectCurrencies first tells its text provider which
 * class, rank, size or rarity to display, then returns the currency. Show passes the result to the
 * panel only if it differs from what is there. Without a target character nothing but gold
 * remains.
 */
using Engine;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Altars;

/// Shows the resources that the current altar uses in the top bar.
public sealed class AltarCurrencyPresenter : Component
{
    [Inject] readonly IXpTomesTextValueProvider tomes = null!;
    [Inject] readonly IHeroSoulsTextValueProvider souls = null!;
    [Inject] readonly ISkillScrollsTextValueProvider scrolls = null!;
    [Inject] readonly IDragonSkillCurrencyTextValueProvider dragonSkillCurrency = null!;
    [Inject] readonly IDragonFoodTextValueProvider food = null!;

    public required TopPanelController topPanel { get; init; }

    public void Show(BaseAltarViewModel altar)
    {
        var offerings = altar.TargetCharacter is { } target ? SelectCurrencies(altar, target) : [];
        // The providers have been set by now even if the panel is left alone. Changing to a hero
        // of another class yields [XpTome] again, so SetCharacterClass alone carries the
        // difference.
        if (!offerings.SequenceEqual(topPanel.State.LtrPanel)) topPanel.SetState(new(offerings, [TopPanelCurrency.Gold]) { LtrShouldIgnoreGroups = true });
    }

    TopPanelCurrency[] SelectCurrencies(BaseAltarViewModel altar, ICharacter target)
    {
        switch (altar)
        {
            case LevelUpAltarViewModel:
                tomes.SetCharacterClass(target.ClassId);
                return [TopPanelCurrency.XpTome];
            // At the maximum rank the condition fails, so no souls are displayed for a hero who
            // can't rise further.
            case RankUpAltarViewModel rank when target.Rank < GameConsts.Characters.MAX_RANK:
                souls.SetRank(rank.SacrificeRankRequired);
                return [TopPanelCurrency.HeroSoul];
            case AscensionAltarViewModel ascension:
                return [.. ascension.Potions.Select(potion => potion.Class.ToTopPanelCurrency(potion.Type))];
            case DragonLevelUpAltarViewModel feeding:
                food.SetValues(feeding.SizeToDisplayInTopPanel, feeding.DragonFoodColor);
                return [TopPanelCurrency.DragonFood];
            case DragonAbilitiesAltarViewModel abilities:
                dragonSkillCurrency.SetRarity(abilities.RarityForSkillScrolls);
                return [TopPanelCurrency.DragonSkillCurrency];
            case AbilitiesAltarViewModel abilities:
                scrolls.SetRarity(abilities.RarityForSkillScrolls);
                return [TopPanelCurrency.SkillScroll];
            default:
                return [];
        }
    }
}
