using Nimbril;

/// <content>The map and its camera. Outside the home screen there are none.</content>
public static partial class PanelHelper
{
    public static ISaga? MainSaga => MainSaga2 as ISaga;

    public static IMainSaga? MainSaga2 => GetInstance<IMainSaga>(autoSpawn: false);

    public static ISagaCamera? SagaCamera => GetInstanceInScene<ISagaCamera>();
}
