using Ironwake.Engine.Network;

namespace Ironwake.PvP.Matchplay;

/// <summary>A short text, such as a name: whole characters within <see cref="MaxBytes"/> of UTF-8.</summary>
public readonly record struct NetworkString : INetValue<NetworkString>
{
    public const int MaxBytes = 29;

    /// <summary>None for the empty text, so that it equals the default.</summary>
    private readonly string? _text;

    private NetworkString(string text) => _text = text.Length > 0 ? text : null;

    public static implicit operator NetworkString(string? text) => new(FixedText.Cut(text, MaxBytes));

    public static implicit operator string(NetworkString text) => text.ToString();

    public static NetworkString Read(NetReader reader) => new(reader.ReadText(MaxBytes));

    public void Write(NetWriter writer) => writer.WriteText(this);

    public override string ToString() => _text ?? "";
}
