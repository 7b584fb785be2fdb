using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Gauntlet;

namespace Ironwake.Data;

/// <summary>
/// The saved game as bytes: a line with a checksum, then the game as JSON. The checksum finds damage that would
/// otherwise pass for other numbers.
/// </summary>
internal static class SavedGameFormat
{
    private const string Title = "Ironwake saved game ";
    private const int ChecksumLength = 8;

    private static readonly JsonSerializerOptions Format = new()
    {
        TypeInfoResolver = new SavedFields(),
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    public static byte[] Write(GameModel game) => Seal(JsonSerializer.SerializeToUtf8Bytes(game, Format));

    /// <summary>Reads a saved game, or throws an exception that says what is wrong with it.</summary>
    public static GameModel Read(ReadOnlySpan<byte> file)
    {
        int end = file.IndexOf((byte)'\n');
        if (end != Title.Length + ChecksumLength || !file.StartsWith(Encoding.ASCII.GetBytes(Title)))
            throw new InvalidDataException("It is no saved game.");

        ReadOnlySpan<byte> content = file[(end + 1)..];
        if (!uint.TryParse(file[Title.Length..end], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint sum)
            || sum != ComputeChecksum(content))
        {
            throw new InvalidDataException("It is damaged: the checksum doesn't fit.");
        }

        return JsonSerializer.Deserialize<GameModel>(content, Format) ?? throw new InvalidDataException("It is empty.");
    }

    /// <summary>Puts the line with the checksum before the game.</summary>
    internal static byte[] Seal(ReadOnlySpan<byte> content) =>
        [.. Encoding.ASCII.GetBytes($"{Title}{ComputeChecksum(content):x8}\n"), .. content];

    private static uint ComputeChecksum(ReadOnlySpan<byte> content)
    {
        uint sum = 0;
        foreach (byte part in content)
            sum = BitOperations.Crc32C(sum, part);
        return sum;
    }
}

/// <summary>
/// How objects of the saved game are written: field by field, whatever their properties do. A field that a file lacks
/// has its default, if the class has a constructor without parameters. Else it stays zero or missing until the object
/// mends itself (<see cref="ISavedModel"/>).
/// </summary>
/// <remarks>The names of fields and properties are part of the saved game: a new one loses the old value.</remarks>
internal sealed class SavedFields : DefaultJsonTypeInfoResolver
{
    private const string VersionField = "_version";

    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>All classes that a saved game may hold. Reading makes objects of no other.</summary>
    private static readonly HashSet<Type> SavedTypes =
    [
        typeof(GameModel), typeof(SettingsModel), typeof(HotkeysModel), typeof(SkirmishModel), typeof(CoinBattleModel),
        typeof(BattleResult), typeof(CompletedLevel), typeof(Loadout), typeof(LoadoutPreset),
        typeof(LoadoutItems<BuildingCategory, BuildingKey>), typeof(LoadoutItems<UnitCategory, UnitKey>),
        typeof(NewItems<HullKey>), typeof(NewItems<BuildingKey>), typeof(NewItems<UnitKey>),
        typeof(GauntletRunModel), typeof(GauntletDeckCard), typeof(GauntletPerkEntry),
        typeof(HeckleData), typeof(CaptainData), typeof(BodykitData), typeof(VariantData),
        typeof(HullKey), typeof(BuildingKey), typeof(UnitKey), typeof(CaptainExoKey), typeof(BuildableKey),
        typeof(Vector2),
    ];

    public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        if (!SavedTypes.Contains(type))
        {
            JsonTypeInfo valueOrList = base.GetTypeInfo(type, options);
            return valueOrList.Kind != JsonTypeInfoKind.Object
                ? valueOrList
                : throw new NotSupportedException($"{type} is no part of the saved game.");
        }

        JsonTypeInfo info = JsonTypeInfo.CreateJsonTypeInfo(type, options);
        if (type == typeof(BuildableKey))
        {
            info.PolymorphismOptions = new JsonPolymorphismOptions
            {
                TypeDiscriminatorPropertyName = "Kind",
                DerivedTypes = { new(typeof(BuildingKey), "Building"), new(typeof(UnitKey), "Unit") },
            };
            return info;
        }

        List<FieldInfo> fields = GetFields(type);
        foreach (FieldInfo field in fields)
            info.Properties.Add(Describe(field, info));
        info.CreateObject = FindMaker(type, fields);
        info.OnDeserialized = CreateCheck(fields);
        return info;
    }

    /// <remarks>A version tells how old a file is, and the oldest have none: there the default would be a lie.</remarks>
    private static Func<object> FindMaker(Type type, List<FieldInfo> fields)
    {
        if (type.GetConstructor(Type.EmptyTypes) is not { } constructor)
            return () => RuntimeHelpers.GetUninitializedObject(type);
        if (fields.Find(field => field.Name == VersionField) is not { } version)
            return () => constructor.Invoke(null);
        return () =>
        {
            object made = constructor.Invoke(null);
            version.SetValue(made, 0);
            return made;
        };
    }

    private static List<FieldInfo> GetFields(Type? type) => type is null
        ? []
        : [.. GetFields(type.BaseType), .. type.GetFields(OwnFields).Where(IsSaved)];

    private static bool IsSaved(FieldInfo field) => !field.IsDefined(typeof(NonSerializedAttribute), inherit: false);

    private static JsonPropertyInfo Describe(FieldInfo field, JsonTypeInfo owner)
    {
        // The field behind the property "Name" is called "<Name>k__BackingField".
        string name = field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
        Type type = Nullable.GetUnderlyingType(field.FieldType) ?? field.FieldType;
        if (type.IsEnum)
            return DescribeEnumeration(field, type, owner.CreateJsonPropertyInfo(typeof(int?), name));

        JsonPropertyInfo info = owner.CreateJsonPropertyInfo(field.FieldType, name);
        info.Get = field.GetValue;
        info.Set = field.SetValue;
        return info;
    }

    /// <remarks>As a number: the serialiser needs some milliseconds to get to know each enumeration.</remarks>
    private static JsonPropertyInfo DescribeEnumeration(FieldInfo field, Type type, JsonPropertyInfo info)
    {
        info.Get = owner => field.GetValue(owner) is { } value ? (int)value : null;
        info.Set = (owner, number) => field.SetValue(owner, number switch
        {
            null => null,
            _ when Enum.IsDefined(type, number) => Enum.ToObject(type, number),
            _ => ReplaceUnknown(field, type, number),
        });
        return info;
    }

    /// <summary>A number that this version doesn't know costs that one value: it becomes what a new object has.</summary>
    private static object? ReplaceUnknown(FieldInfo field, Type type, object number)
    {
        Type owner = field.DeclaringType!;
        Log.Warning($"The saved game's {owner.Name} holds {number}, which is no {type.Name} of this version.");

        // No other perk can stand in for one; its run leaves it out.
        if (type == typeof(GauntletPerkType))
            return Enum.ToObject(type, number);
        return owner.GetConstructor(Type.EmptyTypes) is { } constructor
            ? field.GetValue(constructor.Invoke(null))
            : Enum.GetValues(type).GetValue(0);
    }

    /// <summary>Lets an object mend itself and then refuses one that still lacks what its class always has.</summary>
    private static Action<object> CreateCheck(List<FieldInfo> fields)
    {
        NullabilityInfoContext nullability = new();
        List<FieldInfo> neverMissing = fields.FindAll(field =>
            !field.FieldType.IsValueType && nullability.Create(field).ReadState == NullabilityState.NotNull);
        return loaded =>
        {
            (loaded as ISavedModel)?.OnLoaded();
            foreach (FieldInfo field in neverMissing)
            {
                if (field.GetValue(loaded) is not { } value || value is IList list && list.Contains(null))
                    throw new JsonException($"Something is missing in {loaded.GetType().Name}.{field.Name}.");
            }
        };
    }
}
