namespace Ironwake.Content.Layouts.Toolkit;

internal enum Currency
{
    Coins,
    Credits,
}
