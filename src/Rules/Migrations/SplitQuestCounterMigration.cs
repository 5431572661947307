/*
 * Copies the progress of shared quest counters to the counters of the quests that were separated
 * from them. The table names the mission type, the id of the shared counter and the ids that take
 * over its value, and CopyCounters applies it to every set of action counters the player has. The
 * shared counter itself is only read, so the quest that stays with it keeps its progress.
 */
using Game.Missions;
using Game.Saves;

namespace Game.Migrations;

/// Gives separate counters to quests that used to share one. They start with the value of the shared counter.
static class SplitQuestCounterMigration
{
    /// <summary>
    /// A counter is found by mission type and id together, which is why a type such as
    /// CountDefeatEnemies can appear in several entries. The ids are keys into saved data: a
    /// mistyped source reads a different counter and a mistyped target leaves its quest without the
    /// old progress. No target is also the source of another entry, so the order of the entries
    /// makes no difference. Keep it that way when adding one, or a value could be passed on from
    /// entry to entry.
    /// </summary>
    static readonly (MissionType Mission, string From, string[] To)[] counters =
    [
        (MissionType.CountSummonMinions, "1a09198e2fa3f4da185ce8212a216f34", ["79aa92808732f4e78afc016b8f41b1c2"]),
        (MissionType.CountDefeatEnemies, "7953821f9c54344b9920ae949829e044", ["f6d9a153ef5854a9d8d27be3a75af9a8"]),
        (MissionType.CountDefeatEnemies, "83de789508163452798825a5baf8e417", [
            "f417219d8f33a4c83870575834062f22", "f81f782fd3c454b18a211c12b9282f6b", "bfcd2d661f53849c38da7b2058ca2717",
            "7d6320dcefec04da7ad09f8021bc50ce", "26a3581e2b23b4d8aba4e5f519e968b5", "b2807e105f8c541059ab517511c18378",
            "c2c058d95990f4aa8a7312edf4ae380b"]),
        (MissionType.CountWinBattlesUsingOnly, "493e6027658d544b2b8afd965112968d", [
            "715695fabafb54106be504b66ccb47e7", "c7ac2b321fa6040459c3bcd4613e039e"]),
        (MissionType.CountDefeatEnemies, "29f493aad1d664bed99b097b47acaf5c", ["95e35393649474372bf799a4c675cddb"]),
        (MissionType.CountWinBattlesUsingOnly, "b97e13a154e7c4f1eaf67330c447b7cd", ["2fd165b467bc0450a9bc1345e8479ce4"]),
        (MissionType.CountDefeatBosses, "f3b495d8fa78a40279ce45aef910def0", ["72ac26d2fdd2c459c87ce0fa94c01a51"]),
        (MissionType.CountHitEnemies, "0d3bd4748bedf4762ac320f6817f37d5", [
            "ab8d14150c4c34290a31027738910bb2", "820cc10cd21cc47f1b501953e97c35e5"]),
        (MissionType.CountGiveExtraTurnToAllies, "3815ee576260d4ed5a8a05792470b449", ["7ed29e2576c4f401f8f1f4a6b86f8207"]),
        (MissionType.CountLootGold, "0b7fb104310874fecbeabe5da88bbd80", [
            "2626dee10bbc946089838efa42339277", "09a511d6f64d341029bd74874f8bd47a"]),
        (MissionType.CountWinBattlesWithoutAny, "668535733aa0b424faea67a5f394eaae", [
            "62ca570e54eb8492d8caae23545aff53", "c27e557b107a1423d91279d02e7271be"]),
        (MissionType.CountHitLargeSizeBosses, "6bfe1560d2b734a11b3d2c36c9f446f5", ["2fe9ffadd1f814ecb91428b3ce19d6a8"]),
        (MissionType.CountDefeatEnemies, "33c86a2066f5240a1b31108923909580", [
            "3acb9a753dd124d7fbbdcc7be183e1bb", "667ae205525a247de8742ab9bec9b90a", "09002681ac996417a8059dab7e87c81e",
            "4c93a669c4d6f4847ab1ccec18f931aa", "ea94495e7cb9345dfb17fbe4dcd012c8"]),
        (MissionType.CountWinBattlesUsingMultiBattle, "ba252cbb3c4984d3fb66c370a4f9178b", [
            "7e2c29132a4d84764a645105fe237ca9", "0add6a3c062b0456d927b8ceaa920221", "fa1d989a1b3e54d0e90e86c67f44e697"]),
        (MissionType.CountHealHeroes, "13505d0fa4a6349229de37f231ef5a80", ["68ef4846c1733462a943886269b3f642"]),
        (MissionType.CountDefeatEnemies, "e8fb6c342988d45c9885001db50c8509", [
            "87819608c98044afead256bbeeb7e8d7", "01328436f9cfc427197c131a08e784b7", "7a7e5feacd648458abf1d177897394b1"]),
        (MissionType.CountGainOrDestroyShields, "59861674ccafc4bdeafb6a3a522fdd09", ["7c63893bc775040cc91a1e4db4e150cf"]),
        (MissionType.CountGainOrDestroyShields, "26a050daa3ba8489482a287db43d9afc", ["6f8882b9aa2c5488e9d1d7f3e2db3aec"]),
        (MissionType.CountBattlePassFightInTheArena, "a7a3840ae76f49c1916728e8003f6dcb", [
            "8abc3819e73424218978a5e3a542ddba", "8e74291ccf4ba4e1ea056439cae3cb9a", "6db4be421c13a4655bb33fbd65ce42a1"]),
        (MissionType.CountDefeatBosses, "adfc843fb16a5406183a58e9012f8496", ["54fbd2f5e390a4df1839abb80a16d56c"]),
        (MissionType.CountDefeatMinions, "b88424c30e6934bd9a16b773b3dc83a2", ["abf0fe393e1c44f4092682f0be72d6f2"]),
        (MissionType.CountLevelUpClassOrFactionHeroesInBattles, "245c40ddb32a44bb5ad2d3766c1f14a9", ["7341185d8acaf479b8496c44302be052"]),
        (MissionType.CountLoginForDays, "6e4503016f64644ef83d22b068be7d4b", ["1ec94b4cbf7c24a2dad6d8cde7ebbc95"]),
        (MissionType.CountLevelUpDragons, "bc64e53a0f99a4523816350dbdab0a46", ["37751d7d89d6846b1bbbba7f0959d478"]),
    ];

    /// <summary>
    /// The value is copied and not divided: a shared counter of 12 with two targets leaves 12 in
    /// all three. Targets are overwritten and not added to, so this belongs before the new quests
    /// start to count. A later call would replace their own progress with the value of the shared
    /// counter.
    /// </summary>
    public static void CopyCounters(PlayerData player)
    {
        // Each set of counters is handled by itself, so values do not move between sets. The
        // pattern lets only counts above 0 through and names them in the same step. For a shared
        // counter of 0 nothing is written, and the targets stay as they are.
        foreach (var (mission, from, to) in counters)
        {
            foreach (var counterData in player.actionCounters)
                if (counterData.counters.GetActionCount(mission, from) is > 0 and var count)
                    Array.ForEach(to, subdivision => counterData.counters.SetCounter(mission, count, subdivision));
        }
    }
}
