namespace Ironwake.Engine.Network;

/// <summary>What a record says. A message is a row of records, each with its length before it.</summary>
internal enum RecordKind : byte
{
    /// <summary>A guest asks to be let in.</summary>
    Hello,

    /// <summary>The guest's id, and who else is there.</summary>
    Welcome,

    /// <summary>The guest has all that outlives scenes, and may tell its game.</summary>
    Admitted,

    /// <summary>The host refuses or dismisses the guest, and says why.</summary>
    Farewell,

    /// <summary>Who is connected now.</summary>
    Clients,

    LoadScene,

    /// <summary>The guest has been sent the scene and all objects; it answers with the same record.</summary>
    Synchronised,

    /// <summary>A device has loaded the scene.</summary>
    SceneLoaded,

    /// <summary>A template's key, which goes by the next number from now on.</summary>
    Key,

    Spawn,
    Despawn,

    /// <summary>The changed variables of some objects.</summary>
    State,

    Call,
    Named,

    /// <summary>A tick of the host is over.</summary>
    Tick,
}
