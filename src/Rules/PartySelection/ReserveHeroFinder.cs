using Game.Battles;
using Game.Campaign;
using Game.Characters;

namespace Game.PartySelection;

/// Finds heroes who could have taken part in a battle but weren't selected.
public sealed class ReserveHeroFinder(PartyDraftDependencies services)
{
    /// Returns the strongest heroes who could have taken part in this battle but weren't selected, at most as many as there were free positions in the party.
    public IReadOnlyList<ICharacter> Of(BattleInfo fought)
    {
        var party = fought.localPlayerStartingArmy;
        var places = Math.Min(fought.MaxHeroesCount, BattleInfo.MaxPartySize);
        var rules = new PartyRules(fought.ActiveStartRules);
        var key = PlayerPartyKeyProvider.Combine(fought.PartyKeyPrefix ?? "", fought.PartyKeyPreset);
        return
        [
            .. services.Players.LocalPlayer!.AllCharacters.SortByPower()
                .Where(hero => !hero.IsDragon && !party.Exists(fighter => fighter.SerialId == hero.SerialId))
                .Where(hero => rules.Admits(hero) && !rules.HaveNoUseFor(hero, party, places)
                    && !hero.IsLocked(key) && services.Training?.IsLocked(hero) != true)
                .Take(places - party.Count),
        ];
    }
}
