using Infrastructure.Localization;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Smithy;

/// Up to which level one click upgrades an artifact.
public enum ArtifactAutoUpgradeOptions { OneLevel, Level4, Level8, Level12, Level16 }

public static class ArtifactAutoUpgradeOptionsExtensions
{
    extension(ArtifactAutoUpgradeOptions option)
    {
        public int TargetLevel(int artifactLevel)
            => option == ArtifactAutoUpgradeOptions.OneLevel ? artifactLevel + 1 : (int)option * LEVELS_FOR_SUB_MOD_UPGRADE;
        public bool ShouldBeAvailable(int artifactLevel)
            => Enum.IsDefined(option) && artifactLevel < MAX_LEVEL && artifactLevel < option.TargetLevel(artifactLevel);

        public string ToTitleString() => !Enum.IsDefined(option) ? ""
            : option == ArtifactAutoUpgradeOptions.OneLevel ? "HeroCard.Artifacts.AutoUpgradeOneLevel".Translate()
            : AutoUpgrade.AutoUpgradeLevelTitle(option.TargetLevel(0));

        /// The short text for the button that upgrades an artifact. Contains only the target level, since the action is clear from the context.
        public string ToButtonString() => !Enum.IsDefined(option) ? ""
            : option == ArtifactAutoUpgradeOptions.OneLevel ? "HeroCard.Artifacts.AutoUpgradeOneLevelShort".Translate()
            : $"{"General.Level".Translate()} {option.TargetLevel(0)}";

        public string ToAnalyticsName() => !Enum.IsDefined(option) ? "" : option == ArtifactAutoUpgradeOptions.OneLevel ? "1Level" : $"{option}";
    }
}
