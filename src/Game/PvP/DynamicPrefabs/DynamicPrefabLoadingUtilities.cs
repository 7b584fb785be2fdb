using System.Diagnostics.CodeAnalysis;
using System.Text;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ConnectionManagement;

namespace Ironwake.PvP.DynamicPrefabs;

/// <summary>The templates that were added to the session while the game runs, and which clients have them.</summary>
public static class DynamicPrefabLoadingUtilities
{
    /// <summary>Until a hash is calculated.</summary>
    public const int EmptyDynamicPrefabHash = -1;

    private const int HashStart = 17;
    private const int HashFactor = 31;

    private static readonly Dictionary<AddressableGUID, Template> Loaded = [];

    /// <summary>As of the last refresh.</summary>
    private static readonly List<AddressableGUID> Guids = [];

    private static readonly HashSet<(int PrefabHash, ulong ClientId)> LoadedByClients = [];
    private static NetSession? _networkManager;

    public static int HashOfDynamicPrefabGUIDs { get; private set; } = EmptyDynamicPrefabHash;

    public static IReadOnlyDictionary<AddressableGUID, Template> LoadedDynamicPrefabResourceHandles => Loaded;

    public static int LoadedPrefabCount => Loaded.Count;

    /// <summary>Begins afresh.</summary>
    public static void Init(NetSession networkManager)
    {
        (_networkManager, HashOfDynamicPrefabGUIDs) = (networkManager, EmptyDynamicPrefabHash);
        Loaded.Clear();
        Guids.Clear();
        LoadedByClients.Clear();
    }

    /// <returns>The template that is registered under the GUID, which may be an earlier one.</returns>
    public static Template LoadDynamicPrefab(AddressableGUID guid, Template prefab, bool recomputeHash = true)
    {
        if (!Loaded.TryAdd(guid, prefab))
        {
            Log.Information($"Prefab has already been loaded, skipping loading this time | {guid}");
            return Loaded[guid];
        }

        Log.Information($"Loading dynamic prefab {guid}");
        _networkManager?.Config.Templates.Add(prefab);
        if (recomputeHash)
            CalculateDynamicPrefabArrayHash();
        return prefab;
    }

    public static void CalculateDynamicPrefabArrayHash()
    {
        RefreshLoadedPrefabGuids();
        Guids.Sort((one, other) => Encoding.UTF8.GetBytes(one.Value).AsSpan().SequenceCompareTo(Encoding.UTF8.GetBytes(other.Value)));
        HashOfDynamicPrefabGUIDs = Guids.Aggregate(HashStart, (hash, guid) => hash * HashFactor + guid.GetHashCode());
        Log.Information($"Calculated hash of dynamic prefabs: {HashOfDynamicPrefabGUIDs}");
    }

    public static void RefreshLoadedPrefabGuids()
    {
        Guids.Clear();
        Guids.AddRange(Loaded.Keys);
    }

    /// <summary>Nobody is let in without the host's templates, so it is enough that it is loaded here.</summary>
    public static bool IsPrefabLoadedOnAllClients(AddressableGUID guid) => Loaded.ContainsKey(guid);

    public static bool TryGetLoadedStageObjectFromGuid(AddressableGUID guid, [NotNullWhen(true)] out Template? prefab) => Loaded.TryGetValue(guid, out prefab);

    public static bool HasClientLoadedPrefab(ulong clientId, int prefabHash) => LoadedByClients.Contains((prefabHash, clientId));

    public static void RecordThatClientHasLoadedAPrefab(int prefabHash, ulong clientId) => LoadedByClients.Add((prefabHash, clientId));

    public static void RecordThatClientHasLoadedAllPrefabs(ulong clientId) => Guids.ForEach(guid => RecordThatClientHasLoadedAPrefab(guid.GetHashCode(), clientId));

    public static byte[] GenerateRequestPayload() => PayloadJson.Write(new ConnectionPayload(HashOfDynamicPrefabGUIDs));

    public static string GenerateDisconnectionPayload() =>
        Encoding.UTF8.GetString(PayloadJson.Write(new DisconnectionPayload(DisconnectReason.ClientNeedsToPreload, Guids.ConvertAll(guid => guid.Value))));

    public static void UnloadAndReleaseAllDynamicPrefabs()
    {
        HashOfDynamicPrefabGUIDs = EmptyDynamicPrefabHash;
        foreach (Template prefab in Loaded.Values)
            _networkManager?.Config.Templates.Remove(prefab);
        Loaded.Clear();
    }

    /// <summary>Takes the template from the session. Its entry stays here, and in the hash.</summary>
    public static void UnloadAndReleasePrefab(AddressableGUID guid, bool recomputeHash = true)
    {
        _networkManager?.Config.Templates.Remove(Loaded[guid]);
        if (recomputeHash)
            CalculateDynamicPrefabArrayHash();
    }
}

/// <summary>Names a template that is registered while the game runs. Its hash is the same on every device.</summary>
public readonly record struct AddressableGUID(string Value)
{
    private const int MaxBytes = 125;

    public string Value { get; } = FixedText.Cut(Value, MaxBytes);

    public override int GetHashCode() => FixedText.Hash(Value);

    public override string ToString() => Value;
}

/// <summary>
/// Tells a host which templates a device has registered. The one of <c>ConnectionManagement</c> tells of the player.
/// </summary>
public sealed record ConnectionPayload(int HashOfDynamicPrefabGUIDs);

/// <summary>Tells a refused device which templates it needs.</summary>
public sealed record DisconnectionPayload(DisconnectReason Reason, IReadOnlyList<string> Guids);

/// <summary>Why a device was refused over its templates. The one of <c>Matchplay</c> is about dedicated servers.</summary>
public enum DisconnectReason
{
    Undefined = 0,
    ClientNeedsToPreload = 1,
}
