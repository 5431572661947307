using Game.Battles;
using Game.Campaign;
using Game.Characters;

namespace Game.PartySelection;

/// Finds heroes who could have taken part in a battle but weren't selected.
public sealed class ReserveHeroFinder(PartyDraftDependencies services)
{
    /// Returns the strongest heroes who could have taken part in this battle but weren't selected, at most as many as there were free positions in the party.
    public IReadOnlyList<ICharacter> Find(BattleInfo battle)
    {
        var party = battle.localPlayerStartingArmy;
        var places = Math.Min(battle.MaxHeroesCount, BattleInfo.MaxPartySize);
        var rules = new PartyRules(battle.ActiveStartRules);
        var key = PlayerPartyKeyProvider.Combine(battle.PartyKeyPrefix ?? "", battle.PartyKeyPreset);
        return
        [
            .. services.Players.LocalPlayer!.AllCharacters.SortByPower()
                .Where(hero => !hero.IsDragon && !party.Exists(fighter => fighter.SerialId == hero.SerialId))
                .Where(hero => rules.Admits(hero) && !rules.CannotBeMetWith(hero, party, places)
                    && !hero.IsLocked(key) && services.Training?.IsLocked(hero) != true)
                .Take(places - party.Count),
        ];
    }
}
