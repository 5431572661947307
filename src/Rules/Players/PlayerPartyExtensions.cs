/*
 * Checks, groups and heals the members of player.Party. Positions run through all waves, so
 * dividing one by PARTY_MAX_SIZE gives its wave. The healing methods choose members and an amount,
 * and HealMembers does the work and notifies once at the end.
 */
using Game.Characters;

namespace Game.Players;

public static class PlayerPartyExtensions
{
    extension(IPlayer player)
    {
        public bool isAlive => player.Party.Any(member => member.IsAlive);
        // True for an empty party too, while isAlive is false for it.
        public bool isFullyHealed => player.Party.All(member => member.IsFullyHealed);

        // Covers only the first wave: members at 0, 2 and 7 leave 1, 3 and 4.
        public IEnumerable<int> GetEmptyPositionsParty() => Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE).Except(player.Party.Select(member => member.Position));

        /// The party's members in waves of five positions. Empty waves between others are kept.
        public List<List<ICharacter>> wavedParty
        {
            get
            {
                // Members at 1 and 12 give 12 / 5 = 2, so three waves with an empty one between.
                // DefaultIfEmpty turns an empty party into one empty wave, where Max might throw.
                var last = player.Party.Select(member => member.Position).DefaultIfEmpty().Max() / IPlayer.PARTY_MAX_SIZE;
                return [.. Enumerable.Range(0, last + 1)
                    .Select(wave => player.Party.Where(member => member.Position / IPlayer.PARTY_MAX_SIZE == wave).ToList())];
            }
        }

        public void HealParty() => player.HealMembers(_ => true, 1);
        // Leaves out dead members, whom HealParty and ReviveParty include.
        public void PartialHealParty(float percentAmount) => player.HealMembers(member => member.IsAlive, percentAmount);
        public void ReviveParty(float toHpPercent) => player.HealMembers(member => !member.IsAlive, toHpPercent);

        public void ResetPartyStatsCache()
        {
            foreach (var member in player.Party) member.ResetStatCache();
        }

        void HealMembers(Func<ICharacter, bool> isPatient, float percentAmount)
        {
            foreach (var member in player.Party.Where(isPatient)) member.Heal(percentAmount);
            player.NotifyPartyUpdated();
        }
    }
}
