/*
 * Provides the slot count, dialog texts and analytics names of the training grounds; the two slot
 * descriptions share one layout and differ only in their last paragraph.
 */
using Game.Characters;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class TrainingGrounds
    {
        /// <summary>
        /// TrainingGroundsData replaces all slots when the saved array has another length, so
        /// changing this number resets the unlocked slots and assigned heroes of existing saves.
        /// </summary>
        public const int SLOTS = 5;

        public static string LockDialogText(ICharacter character) => "General.RemoveFromTrainingGrounds".Translate(("characterName", character.DisplayName));

        public static class SlotDialogs
        {
            public static string GetUpgradeDescriptionText(int minXp, int maxXp) => Describe(minXp, maxXp, "TrainingGrounds.UpgradeDescription");
            public static string GetUnlockDescriptionText(int minXp, int maxXp) => Describe(minXp, maxXp, "TrainingGrounds.UnlockDescription");

            /// <summary>
            /// Puts the range above the explanation: 10 and 20 give "10 - 20" as the xp of the
            /// hourly rate, then an empty line and the text of the key.
            /// </summary>
            static string Describe(int minXp, int maxXp, string key)
                => $"<style=OutlinedFat>{InColor("reward-player-xp", "TrainingGrounds.XpPerHour".Translate(("xp", $"{minXp} - {maxXp}")))}"
                + $"</style>\n\n{key.Translate()}";
        }

        public static class Analytics
        {
            public const string DIAMOND_SINK_UNLOCK_SLOT = "TrainingGroundsUnlockSlot", DIAMOND_SINK_UPGRADE_SLOT = "TrainingGroundsUpgradeSlot";
        }
    }
}
