namespace Nimbril;

public class DeviceInfo(string id, string platform)
{
    private readonly string _id = id;
    private readonly string _platform = platform;

    public string ID => _id;

    public string Platform => _platform;

    public override string ToString() => $"{{id=\"{_id}\", platform=\"{_platform}\"}}";
}
