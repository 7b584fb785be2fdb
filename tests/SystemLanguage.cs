using System.Globalization;
using System.Runtime.CompilerServices;

namespace Ironwake.Tests;

/// <summary>The game begins in the system's language, and tests expect English texts on any machine.</summary>
internal static class SystemLanguage
{
    [ModuleInitializer]
    internal static void Ignore() => CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
}
