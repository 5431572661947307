/*
 * Holds one value per episode type; undefined types throw.
 */
using Game.Campaign;

namespace Game.StaticData.Tables;

public sealed class PerEpisodeTypeData<T> : PerEnumData<EpisodeType, T>;
