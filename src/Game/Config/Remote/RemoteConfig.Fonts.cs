namespace Nimbril;

/// <summary>Fonts for languages that the built-in one can't write.</summary>
public static partial class RemoteConfig
{
    private static readonly StringController _japanesePath = new("japanese_path", "");
    public static string JapanesePath => _japanesePath.Value;

    private static readonly IntController _japaneseBundleVersion = new("japanese_bundle_version", 0);
    public static int JapaneseBundleVersion => _japaneseBundleVersion.Value;

    private static readonly StringController _greekPath = new("greek_path", "");
    public static string GreekPath => _greekPath.Value;

    private static readonly IntController _greekBundleVersion = new("greek_bundle_version", 0);
    public static int GreekBundleVersion => _greekBundleVersion.Value;

    private static readonly StringController _koreanPath = new("korean_path", "");
    public static string KoreanPath => _koreanPath.Value;

    private static readonly IntController _koreanBundleVersion = new("korean_bundle_version", 0);
    public static int KoreanBundleVersion => _koreanBundleVersion.Value;

    private static readonly StringController _chinesePath = new("chinese_path", "");
    public static string ChinesePath => _chinesePath.Value;

    private static readonly IntController _chineseBundleVersion = new("chinese_bundle_version", 0);
    public static int ChineseBundleVersion => _chineseBundleVersion.Value;
}
