namespace Ironwake.Engine.Interface;

/// <summary>Who has the better claim to Escape. A field that is being typed in comes before both.</summary>
public enum EscapeRank
{
    Screen,
    Dialog,
}
