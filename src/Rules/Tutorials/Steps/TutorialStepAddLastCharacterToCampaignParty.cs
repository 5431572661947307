/*
 * Puts the last entry of the player's character list into the party saved for a campaign episode
 * at normal difficulty. Initialize checks that there is a player with characters, and only logs an
 * error otherwise, so the tutorial continues either way. Add then loads the party, changes it and
 * persists it under the same key and preset.
 */
using Game.Campaign;
using Game.Characters;
using Game.PartySelection;
using Game.Players;
using Game.Saves;
using Infrastructure.Logging;

namespace Game.Tutorials.Steps;

/// Adds the most recently recruited hero to the saved party of an episode, if there is room.
public sealed class TutorialStepAddLastCharacterToCampaignParty : TutorialStep
{
    const int DEFAULT_POSITION = 0;

    public int campaignEpisodeNumber { get; init; }

    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        if (context.Get<ILocalPlayerProvider>().LocalPlayer is not { } player) VududuzLogger.LogReportedError("Missing local player");
        else if (player.AllCharacters is not [.., var last]) VududuzLogger.LogReportedError("Missing player characters");
        else Add(last.SerialId, context.Get<IGameProgressManager>(), context.Get<ISaveGameService>());
        return base.Initialize(context);
    }

    void Add(int serialId, IGameProgressManager progress, ISaveGameService saves)
    {
        var key = PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(campaignEpisodeNumber, SagaDifficulty.Normal);
        var preset = progress.GetLastPickedPartyPreset(key);
        var party = progress.GetAssignmentsForPartyKey(key, preset);
        // An empty party, a full one or one that already has the hero stays as it is.
        if (party.Count is 0 or >= IPlayer.PARTY_MAX_SIZE || party.Exists(member => member.serialId == serialId)) return;
        // Disposed when the method returns, so the transaction also spans PersistParty.
        using var transaction = saves.BeginTransaction();
        party.Add(new(serialId, FindNextAvailablePosition(party)));
        party.FixAssignmentsIfNeeded();
        progress.PersistParty(key, preset, party);
    }

    /// <summary>
    /// Returns the lowest free position: with 0 and 2 taken, it is 1.
    /// </summary>
    static int FindNextAvailablePosition(List<CharacterAssignment> party)
    {
        var free = Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE).Except(party.Select(member => member.position));
        return free.FirstOrDefault(DEFAULT_POSITION);
    }
}
