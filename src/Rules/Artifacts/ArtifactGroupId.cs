/*
 * Lists the artifact groups. NoGroup is 0 and so the default of an unset value.
 */
namespace Game.Artifacts;

public enum ArtifactGroupId { NoGroup, Sundering, Glancing, Mending, Severing }
