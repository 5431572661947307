/*
 * Defines the save upgrades labelled 1.8.0 to 2.2.14 as an array of id, version and delegate,
 * where the delegate changes the given PlayerData in place. Short steps are written inline in
 * SecondVersions; longer or reused ones are static methods below it. They work on saved offers,
 * counters, battle parties, tutorials, items and artifacts, and two of them also write the player
 * a message with a reward. The class is partial: ClientSuffix, used here, is declared beside
 * ThirdVersions, whose steps in turn use OffersOf.
 */
using System.Text.RegularExpressions;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Offers;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.Tutorials;
using Game.Wording;
using Infrastructure.Logging;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Migrations;

public static partial class Migrations
{
    const int ALCHEMIST_BASE_ID = 342;
    const string CHRISTMAS_2024_SEASON_ID = "a439fbea-df0f-47ed-857a-7c0ac6af6d80";

    /// The ids of offers for reaching a player level, consisting of level and price.
    static readonly HashSet<string> playerLevelOffers =
    [
        .. from suffix in (string[])[
            "10.15", "100.40", "12.10", "17.40", "17.low.15", "20.15", "22.20", "25.20", "27.40", "27.low.15", "30.25", "32.30", "35.30", "37.40", "37.low.15",
            "40.40", "47.40", "47.low.15", "50.40", "57.40", "57.low.15", "60.40", "67.40", "67.low.15", "70.40", "77.40", "77.low.15", "80.40", "87.40",
            "87.low.15", "90.40", "97.40", "97.low.15"]
           select $"client.player.lvl{suffix}",
    ];

    /// <summary>
    /// The array is built anew on each read, and its entries do not stand in version order: a 2.0.0
    /// step comes before one for 1.10.1.
    /// </summary>
    static Migration[] SecondVersions =>
    [
        new(MigrationId.AlchemistNerfCompensationMigration, "1.8.0", player =>
        {
            // The cast to int? makes Max return null instead of throwing when the player has no
            // such hero, and null fails the pattern. Only the highest rank counts: with heroes of
            // rank 4 and 6, rank is 6 and the reward is built from 5.
            if (player.characters.Where(hero => hero.baseId == ALCHEMIST_BASE_ID).Max(hero => (int?)hero.rank) is >= 4 and var rank)
                player.WriteAbout("Migrations.AlchemistNerf", "migration.alchemist_nerf_compensation",
                    new PlayerReward(RewardType.item, rank - 1, HeroSoulItemIdForRank(rank - 1), PurchaseableItemTypes.HeroSoul));
        }),
        new(MigrationId.LocalOfferDataMaxPurchasesSetToOneMigration, "1.8.0", player =>
        {
            foreach (var offer in OffersOf(player, "client.")) offer.maxPurchaseAmount = 1;
        }),
        new(MigrationId.PurchasesCounterInitializationMigration, "1.8.4", player =>
        {
            // Assigns the sum instead of adding it, so a repeated run gives the same total.
            // Purchases of 2 and 3 give 5; without a purchase list the counter stays as it is.
            if (player.purchasedOffersAndCount is { } purchases) player.purchasesCounter.fiat = purchases.Sum(purchase => purchase.count);
        }),
        new(MigrationId.ReshowChristmasStartedAnnouncement, "1.9.4",
            player => player.viewedPopupAnnouncementData.RemoveAll(seen => seen.id == CHRISTMAS_2024_SEASON_ID)),
        new(MigrationId.MigrationIntroTutorials2, "1.9.7", player =>
        {
            // The two level checks build on each other: a player at level 15 or above gets the
            // tutorials of both.
            if (player.level >= 4) player.CompletedIntroTutorials.AddRange([IntroTutorialType.Ascend, IntroTutorialType.UpgradeSkill]);
            if (player.level >= 15) player.CompletedIntroTutorials.Add(IntroTutorialType.TalentTree);
        }),
        new(MigrationId.MigrationTournamentClientPoints, "1.9.7", CopyTournamentCounters),
        new(MigrationId.RuzOriTeamsIntroducePresets, "1.9.8", player =>
        {
            var attack = PlayerPartyKeyProvider.RuzOriPartyKeyPrefix;
            MakeFirstPresets(player, key => key == attack);
            // MakeFirstPresets sets this only for parties it finds, so it is set here as well for
            // players who have no saved party under this key.
            player.NormalCampaign.lastPickedPartyPresetPerFeature[attack] = 0;
        }),
        new(MigrationId.VazovidiCurrenciesStartingValueMigration, "2.0.0", player =>
        {
            player.SetItem(PurchaseableItemTypes.VazovidiCurrency, ITEM_ID_VAZOVIDI_MAP_SCROLLS, 10);
            player.SetItem(PurchaseableItemTypes.VazovidiCurrency, ITEM_ID_VAZOVIDI_BOSS_KEYS, 10);
        }),
        new(MigrationId.VazovidiRemoveUnavailableArtifactSets, "1.10.1", RemoveUnavailableArtifacts),
        new(MigrationId.VazovidiResetEverything, "2.0.0", player => player.ResetVazovidiData()),
        new(MigrationId.AllPlayModesTeamsIntroducePresetsMigration, "2.1.3", player =>
            MakeFirstPresets(player, key => !key.Contains(PlayerPartyKeyProvider.RuzOriDefensePartyKey) && !PresetSuffix().IsMatch(key))),
        new(MigrationId.UnifyVazovidiBossPersistedTeamsMigration, "2.1.3", UniteBossParties),
        new(MigrationId.OffersPopupTypeFieldValuesChangeMigration, "2.1.6",
            player => player.allOffers.ForEach(offer => offer.popupType = OfferPopupType.Normal)),
        new(MigrationId.BattlePassConvertProgressFromBoolsToInts, "2.1.7", BattlePassTierMigration.CountRewards),
        new(MigrationId.BattlePassBoolToIntsRemainingFixes, "2.1.7", BattlePassTierMigration.PayLastTier),
        new(MigrationId.RovuvodeMultiDifficultiesMigration, "2.2.8", DungeonDifficultyMigration.Introduce),
        new(MigrationId.MigratePlayerLevelOffersBundleId, "2.2.14", player =>
        {
            // The right side of the tuple is evaluated first, so uniqueId receives the old id
            // before id is replaced. Only the text after the last dot goes into the new id:
            // "client.player.lvl17.low.15" and "client.player.lvl10.15" both contribute "15".
            foreach (var offer in player.allOffers.Where(offer => playerLevelOffers.Contains(offer.id ?? "")))
                (offer.uniqueId, offer.id) = (offer.id, string.Format(GameConsts.Shop.Offers.SERVER_BUNDLE_FORMAT, offer.id!.Split('.')[^1]));
        }),
    ];

    /// <summary>
    /// Offers without an id are left out. The query is lazy, so a caller that adds or removes
    /// offers has to copy the result first.
    /// </summary>
    static IEnumerable<OfferData> OffersOf(PlayerData player, string firstLetters) =>
        player.allOffers.Where(offer => offer.id?.StartsWith(firstLetters, StringComparison.Ordinal) == true);

    /// Copies the counters of tournaments that are kept on this device to new names.
    static void CopyTournamentCounters(PlayerData player)
    {
        // Without saved tournament counters there is nothing to copy.
        if (player.actionCounters.Find(counterData => counterData.type == SideQuestType.Tournament)?.counters is not { } counters) return;
        // ToList takes a snapshot, so the loop does not enumerate the collection while SetCounter
        // works on the same counters.
        foreach (var (mission, count, subdivision) in counters.actionCounters.Select(counter => (counter.questId, counter.count, counter.subdivisionId))
            .ToList())
        {
            // Other missions are passed over. The counter under the old name stays: "cup" is kept
            // and its count is also stored as "cup-client". UniteClientCounters is the counterpart
            // that takes the suffix off again.
            if (mission is MissionType.RecruitHeroesTournament or MissionType.UpgradeHeroesTournament or MissionType.ArenaTakedownTournament
                or MissionType.AvalsVolcanoTournament or MissionType.AslesPeakTournament
                or MissionType.KaosClearanceTournament or MissionType.ValthoraxSlayerTournament
                or MissionType.SkullrexSlayerTournament or MissionType.AquarixSlayerTournament or MissionType.EthereixSlayerTournament)
                counters.SetCounter(mission, count, subdivision + ClientSuffix);
        }
    }

    /// Converts saved parties to the first preset of their battle, since players can now save several presets for each. isMatch selects the parties by their
    /// keys.
    static void MakeFirstPresets(PlayerData player, Predicate<string> isMatch)
    {
        foreach (var party in player.NormalCampaign.keyToSagaMapPartySerialIdsList)
        {
            // Parties without a key are skipped before isMatch is called, so the predicates may
            // rely on a non-null string.
            if (party.Key is not { } key || !isMatch(key)) continue;
            party.Key = PlayerPartyKeyProvider.Combine(key, 0);
            // Here key is still the old value without the preset number, because it was captured
            // before party.Key changed. The picked preset is stored per battle, not per preset.
            player.NormalCampaign.lastPickedPartyPresetPerFeature[key] = 0;
        }
    }

    /// Merges the parties that were saved for variants of the same boss on the Mystery Island. The latest one is kept.
    static void UniteBossParties(PlayerData player)
    {
        var parties = player.NormalCampaign.keyToSagaMapPartySerialIdsList;
        List<KeyAndSagaParty> united = [];
        // Going backwards meets the latest party first, so that one claims the united key, and
        // RemoveAt does not shift the entries still to be visited.
        for (var i = parties.Count - 1; i >= 0; i--)
        {
            if (BossParty().Match(parties[i].Key ?? "") is not { Success: true } match) continue;
            // The pattern admits digits of any length, so a number beyond the int range fails
            // here. Such a party is logged and stays under its old key.
            if (!int.TryParse(match.Groups[1].ValueSpan, out var boss))
            {
                VududuzLogger.LogReportedError($"Failed to parse numeric boss id from the party key: {parties[i].Key}");
                continue;
            }
            var key = $"{PlayerPartyKeyProvider.VAZOVIDI_PARTY}|boss-{boss.ToDeflatedCharacterId()}|{match.Groups[2].Value}";
            // An older party whose boss id deflates to the same value and whose remaining key text
            // is equal finds the key taken. It is dropped by the removal below without being
            // added.
            if (!united.Exists(party => party.Key == key)) united.Add(new() { Key = key, Assignments = parties[i].Assignments });
            parties.RemoveAt(i);
        }
        // Added only after the loop, so the indexes used there stay valid.
        parties.AddRange(united);
    }

    static void RemoveUnavailableArtifacts(PlayerData player)
    {
        // Copied to a list because the loop below removes entries from player.artifacts. The set
        // ids 47 and 50 are included.
        List<KeyValuePair<int, ArtifactInstanceData>> early = [.. player.artifacts.Where(artifact => artifact.Value.artifactSetId is >= 47 and <= 50)];
        foreach (var (id, artifact) in early)
        {
            // The hero refers to the artifact by serial id, so the reference is removed together
            // with the artifact; otherwise the hero would keep an id that leads nowhere.
            if (artifact.IsEquipped) player.characters.Find(hero => hero.serialId == artifact.characterSerialId)?.equippedArtifacts?.Remove(artifact.serialId);
            player.artifacts.Remove(id);
        }
        // The gold is paid once, however many artifacts were removed, and not at all if there were
        // none.
        if (early.Count > 0)
            player.WriteAbout("Migrations.MysteryIslandAccess",
                "migration.vazovidi_remove_unavailable_artifact_sets", new PlayerReward(RewardType.gold, 100_000));
    }

    /// <summary>
    /// Matches keys ending in a dot and digits, such as "abc.0". The conversion for all play modes
    /// leaves them out, so they do not receive a second preset number.
    /// </summary>
    [GeneratedRegex(@"\.\d+$")]
    private static partial Regex PresetSuffix();

    /// <summary>
    /// Splits "hxplr|boss-12|abc" into "12" and "abc". The second group may be empty, but both bars
    /// must be present.
    /// </summary>
    [GeneratedRegex(@"^hxplr\|boss-(\d+)\|(.*)$")]
    private static partial Regex BossParty();
}
