using System.Data.Common;
using System.Security.Cryptography;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Engine.Storage;
using Ironwake.Online.Client;
using Ironwake.Services;
using Ironwake.Services.Hosting;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Configuration;

// The online services by themselves, for a household or the world. docs/online.md lists what can be set.
const string UsualUrl = "https://*:7421";
const string Usage =
    $"""
    Runs the online services, and says how players join. Their data lies in the folder that IRONWAKE_DATA names.
      --urls URL             listen there; {UsualUrl} unless given
      --Services:NAME VALUE  change one of the settings that docs/online.md lists
      --help                 show these lines and end
    """;

if (args.Contains("--help") || args.Contains("-h"))
{
    Console.WriteLine(Usage);
    return 0;
}

// The framework would watch the whole tree below the working directory for a change of settings, and a system's service starts in "/".
WebApplicationBuilder builder = WebApplication.CreateBuilder(["--hostBuilder:reloadConfigOnChange=false", .. args]);
builder.Configuration[WebHostDefaults.ServerUrlsKey] ??= UsualUrl;

StaticData.Initialise();
ServicesOptions options = new() { DataFolder = PersistentFolder.DefaultPath, Purchases = ShopItemKind.CreatePurchaseDefinitions() };
try
{
    builder.Configuration.GetSection("Services").Bind(options);
    await using ServicesHost host = await ServicesHost.StartAsync(builder, options);
    foreach (ServerAddress address in host.Addresses)
        Console.WriteLine($"Players join with: --server {address}");
    await host.WaitForShutdownAsync();
    return 0;
}
catch (Exception exception)
    when (exception is FormatException or IOException or UnauthorizedAccessException or DbException or InvalidOperationException or ArgumentException
        or CryptographicException or NotSupportedException)
{
    Console.Error.WriteLine($"The services can't run: {exception.Message}");
    return 1;
}
