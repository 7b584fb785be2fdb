namespace Ironwake.Gauntlet.Passives;

/// <summary>The three passive bonuses of one captain.</summary>
public readonly record struct ExoPassiveAssignment(ExoPassiveType STier, ExoPassiveType ATier, ExoPassiveType BTier);
